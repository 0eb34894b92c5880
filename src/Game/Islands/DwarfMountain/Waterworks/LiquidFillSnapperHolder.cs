/*
 * Pours from a dispenser in one of two ways, with a single routine at a time in m_Routine.
 * SnapSilent starts Fill for a cup, and ActionDown starts the short Spill if nothing is running.
 * Both open the stream with StartStream and end in StopPouring, which also serves when the cup is
 * taken away or the floor is switched off.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A dispenser: fills the cup that is put under it, and spills a little when it is touched.</summary>
public class LiquidFillSnapperHolder : SnapperHolder
{
    private const float SecondsToSettle = 0.5f;
    private const float SecondsToOpen = 0.2f;
    private const float SecondsOfFilling = 2;
    private const float SecondsWithoutCup = 1.5f;
    private const float SecondsOfSpill = 0.5f;
    private const int AmountPerFrame = 10;

    public Rgba m_FillLiquidColor;
    public ClipPlayer m_FillAnimation = null!;
    public ParticleEmitter m_LiquidParticles = null!;
    private AudioElement? m_Audio;
    private Routine? m_Routine;

    /// <summary>The routine dies with the floor, and would leave the stream running for ever.</summary>
    public override void OnDeactivate() => StopPouring();

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_FillAnimation.Play();
        // A touch during a fill or spill replays the clip but starts no second routine.
        m_Routine ??= StartRoutine(Spill());
    }

    public override void SnapSilent(Snapper snapper)
    {
        // Ends a spill under way, so that it cannot shut off the stream in the middle of the fill.
        StopPouring();
        if (Node.IsActive)
        {
            m_Routine = StartRoutine(Fill());
        }
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        StopPouring();
    }

    private IEnumerator Fill()
    {
        yield return Wait.Seconds(SecondsToSettle);
        m_FillAnimation.Play();
        yield return Wait.Seconds(SecondsToOpen);
        StartStream();
        // The stream opens 0.7 seconds after the snap. Something without a LiquidContainer gets
        // 1.5 seconds of water and skips the loop.
        var cup = GetSnappedSnappers()[0]?.Get<LiquidContainer>();
        if (cup == null)
        {
            yield return Wait.Seconds(SecondsWithoutCup);
        }
        // Adds 10 each frame for two seconds, about 120 steps at 60 frames a second.
        for (var left = SecondsOfFilling; cup != null && left > 0; left -= Clock.Delta)
        {
            cup.ChangeLiquidLevel(AmountPerFrame, null, null, m_FillLiquidColor, true);
            yield return null;
        }
        StopPouring();
    }

    private IEnumerator Spill()
    {
        yield return Wait.Seconds(SecondsToOpen);
        StartStream();
        yield return Wait.Seconds(SecondsOfSpill);
        StopPouring();
    }

    private void StartStream()
    {
        m_LiquidParticles.Emitting = true;
        m_Audio = Node.PlaySound(CastleSounds.WaterLoop);
    }

    private void StopPouring()
    {
        StopRoutine(m_Routine);
        // Cleared so that the next touch can spill again.
        m_Routine = null;
        m_Audio?.Stop();
        m_LiquidParticles.Emitting = false;
    }
}
