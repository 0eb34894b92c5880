/*
 * Runs the juice press as one timed pour. PlayPouring, called by the first touch or by each fruit
 * dropped in later, starts the splash, the clip and a routine. The routine waits, turns the stream
 * on, fills a cup if one stands in m_Holder, and ends in FinalizeAction. A non-null m_Routine
 * means that a pour is under way; FinishPouring uses it to cut the pour short on activation and
 * reset.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>Whether the press still has its first fruit, and the colour of its last juice.</summary>
public class SulciaspaudeMicroSaveData : StateMicroSaveData
{
    public bool First;
    public uint Color;
}

/// <summary>The juice press: a touch presses the fruit that lies in it, and after that any fruit that is dropped in.</summary>
public class Sulciaspaude : SnapperHolderDestroy
{
    private const float SquelchDelay = 0.2f;
    private const float SecondsToFlow = 0.5f;
    private const float SecondsIntoCup = 2;
    private const float SecondsWithoutCup = 1.5f;
    private const int JuicePerFrame = 10;
    private const float SpeedToEnd = 100000;

    /// <summary>
    /// Set beforehand to the first fruit's colour; each press overwrites it, and it is saved with
    /// m_First.
    /// </summary>
    public Rgba m_Color;

    /// <summary>The stream of juice.</summary>
    public ParticleEmitter m_Particle = null!;
    public ParticleEmitter m_Splash = null!;
    public ClipPlayer m_Animation = null!;

    /// <summary>The first fruit.</summary>
    public Node m_Contents = null!;

    /// <summary>The place for the cup.</summary>
    public SnapperHolder m_Holder = null!;

    private AudioElement? m_Audio;
    private Routine? m_Routine;
    private bool m_First = true;

    public override void OnActivate() => FinishPouring();

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_Routine is null && m_First)
        {
            PlayPouring(m_Color);
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        FinishPouring();
        // Must follow FinishPouring, because FinalizeAction hides the first fruit.
        ShowContent(true);
    }

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is SulciaspaudeMicroSaveData saved)
        {
            m_Color = ColorConverter.Convert(saved.Color);
            m_First = saved.First;
            ShowContent(m_First);
        }
    }

    public override StateMicroSaveData? GetState() =>
        new SulciaspaudeMicroSaveData { First = m_First, Color = ColorConverter.Convert(m_Color) };

    /// <summary>
    /// Nothing can be dropped in until the first fruit is pressed; m_First turns false as soon as
    /// that pour starts.
    /// </summary>
    public override bool CanSnap(Snapper snapper) => !m_First && base.CanSnap(snapper);

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        snapper.Run<FoodParameters>(fruit => PlayPouring(fruit.m_Color));
    }

    public void PlayPouring(Rgba color)
    {
        Node.PlaySound(DropSounds.Tesla, SquelchDelay);
        m_Color = color;
        Misc.SetStartColor(m_Splash, color);
        m_Splash.Play();
        m_Routine = StartRoutine(PouringRoutineMethod());
        m_First = false;
        // An earlier FinalizeAction drove the clip to its end, so it is rewound here, and
        // PlayPress puts the speed back to 1.
        m_Animation.DefaultPlayback?.Time = 0;
        PlayPress(speed: 1);
    }

    public void FinalizeAction()
    {
        // This also stops the routine that calls it, so the call has to stay the last step of
        // PouringRoutineMethod.
        StopAllRoutines();
        m_Audio?.Stop();
        m_Audio = null;
        m_Routine = null;
        Misc.EnableEmission(m_Particle, false);
        ShowContent(false);
        // The huge speed brings the press to the end of its clip almost at once, whatever point it
        // had reached.
        PlayPress(SpeedToEnd);
    }

    public void ShowContent(bool shown)
    {
        m_Contents.SetActive(shown);
        m_Contents.LocalPosition = Vec3.Zero;
    }

    private IEnumerator PouringRoutineMethod()
    {
        yield return Wait.Seconds(SecondsToFlow);
        Misc.SetStartColor(m_Particle, m_Color);
        Misc.EnableEmission(m_Particle, true);
        m_Audio?.Stop();
        m_Audio = Node.PlaySound(CastleSounds.WaterLoop);
        // The cup is looked up once, as the stream starts, so one put down later in the pour gets
        // nothing. The list needs an entry at index 0, which may be null.
        if (m_Holder.GetSnappedSnappers()[0]?.Get<LiquidContainer>() is { } cup)
        {
            for (var poured = 0f; poured < SecondsIntoCup; poured += Clock.Delta)
            {
                // A cup that is destroyed during the pour is skipped, while the loop still runs
                // out its two seconds.
                cup.OrNull()?.ChangeLiquidLevel(JuicePerFrame, null, null, m_Color, false);
                yield return null;
            }
        }
        else
        {
            yield return Wait.Seconds(SecondsWithoutCup);
        }

        FinalizeAction();
    }

    private void FinishPouring()
    {
        if (m_Routine is not null)
        {
            FinalizeAction();
        }
    }

    private void PlayPress(float speed)
    {
        m_Animation.Play();
        m_Animation.DefaultPlayback?.Speed = speed;
    }
}
