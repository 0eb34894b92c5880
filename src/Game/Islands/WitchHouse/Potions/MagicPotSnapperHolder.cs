/*
 * Runs the pouring as one routine, Pour, which tilts the glass, waits, starts particles and sound,
 * then fills the flask or merely spills if none stands there. A touch, a silent snap or a return
 * from an interruption starts it. StopPouring puts tilt, sound, particles and m_Routine back
 * together, and every way out of a pour goes through it. SetLiquidColor and SaveLiquidParameters
 * supply the colour and recipe that Pour passes to the flask.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The spout of the brewing glass, which fills the flask that stands under it with the brew.</summary>
public class MagicPotSnapperHolder : SnapperHolder
{
    private const float SecondsToTilt = 0.2f;
    private const float SecondsOfSpill = 1;
    private const float LeastSeconds = 2;
    private const int AmountPerFrame = 15;

    public Rgba m_FillLiquidColor;

    /// <summary>Forward is the pouring pose.</summary>
    public OptiTwoStateAnimation m_FillAnimation = null!;
    public ParticleEmitter m_LiquidParticles = null!;

    [Transient]
    public MagicLiquidParameters? m_LiquidPars;

    private AudioElement? m_Audio;
    private Routine? m_Routine;
    private bool _interrupted;

    /// <summary>A change of floor cuts the pouring short, and would leave the flask half full or with an old recipe.</summary>
    public override void OnActivate()
    {
        if (_interrupted)
        {
            RefreshSnaped();
        }
    }

    public override void OnDeactivate()
    {
        // Has to be read before StopPouring, which sets m_Routine to null.
        _interrupted = m_Routine != null;
        StopPouring();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // A touch during a pour does not start a second one, since m_Routine stays set until
        // StopPouring.
        m_Routine ??= StartRoutine(Pour());
    }

    public override void SnapSilent(Snapper snapper) => RefreshSnaped();

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        StopPouring();
    }

    public void SetLiquidColor(Rgba c) => m_LiquidParticles.StartColour = m_FillLiquidColor = c;

    public void SaveLiquidParameters(MagicLiquidParameters parameters) => m_LiquidPars = parameters;

    public void RefreshSnaped()
    {
        // Ends any running pour first, so two never fill the same flask at once; an inactive node
        // is left stopped.
        StopPouring();
        if (Node.IsActive)
        {
            m_Routine = StartRoutine(Pour());
        }
    }

    private IEnumerator Pour()
    {
        m_FillAnimation.Play(true, fast: false);
        yield return Wait.Seconds(SecondsToTilt);
        m_LiquidParticles.Emitting = true;
        m_Audio = Node.PlaySound(CastleSounds.WaterLoop);
        if (GetSnappedSnappers()[0]?.Get<LiquidContainer>() is not { } flask)
        {
            yield return Wait.Seconds(SecondsOfSpill);
            StopPouring();
            yield break;
        }

        // With no recipe saved, an empty one is made here and kept for later pours.
        flask.SetLiquidParameters(m_LiquidPars ??= new MagicLiquidParameters());
        // Goes on until the flask is full and two seconds have passed, whichever comes later, or
        // until the flask is gone.
        for (var left = LeastSeconds; flask != null && (!IsFull(flask) || left > 0); )
        {
            left -= Clock.Delta;
            flask.ChangeLiquidLevel(AmountPerFrame, null, m_LiquidPars, m_FillLiquidColor, true);
            if (IsFull(flask))
            {
                // A flask that is full with 1.5 seconds left gets 0.75 here, falling to 0 as time
                // runs out; the clamp covers a slow fill, when left is already negative.
                flask.SetColor(m_FillLiquidColor, Maths.Clamp01(left / LeastSeconds));
            }

            yield return null;
        }

        StopPouring();
    }

    private static bool IsFull(LiquidContainer flask) => flask.GetLiquidFillRate() >= LiquidContainer.Full;

    private void StopPouring()
    {
        StopAllRoutines();
        m_FillAnimation.Play(false, fast: false);
        m_Audio?.Stop();
        m_LiquidParticles.Emitting = false;
        m_Routine = null;
    }
}
