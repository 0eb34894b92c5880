/*
 * Turns a single fire level into everything seen and heard of the stove. ChangeFireLevel picks a
 * row from a table and sets flames, smoke, bubbles, steam and two sound loops from it. The
 * bubbling loop is prepared in Init, and until then the calls that pause or resume it do nothing.
 */
namespace Marrowvale.Game.Islands.Harbour;

/// <summary>A fire under a pot, which bubbles and steams the harder the more logs it gets.</summary>
public class XMasStovetopFireplace : Fireplace
{
    private const float FadeSeconds = 1.5f;

    /// <summary>
    /// One row for each level from Embers upwards, found by level - Embers, so the order of the
    /// rows matters.
    /// </summary>
    private static readonly Heat[] Levels =
    [
        new(null, (0.1f, 0.2f), 1, 1.5f, 3),
        new((0.2f, 0.4f), (0.2f, 0.3f), 8, 9, 6),
        new((0.7f, 1.2f), (0.3f, 0.4f), 16, 18, 10),
    ];

    public ParticleEmitter m_SmokeCore = null!;
    public ParticleEmitter m_SmokeSideLeft = null!;
    public ParticleEmitter m_SmokeSideRight = null!;
    public ParticleEmitter m_BubblesFront = null!;
    public ParticleEmitter m_BubblesBack = null!;
    public ParticleEmitter m_Steam = null!;

    private AudioElement? m_BubblesAudio;

    public override void Init()
    {
        base.Init();
        m_BubblesAudio = Node.PrepareLoop(XmasMarketSounds.JacuzziBoil, new PauseStopTime(FadeSeconds));
    }

    public override void ResetState()
    {
        base.ResetState();
        m_BubblesAudio?.Pause(true);
    }

    public override void ChangeFireLevel(int level)
    {
        // A level out of range changes nothing, not even the timestamp, and the row index can't go
        // below zero.
        if (level is < Embers or > Blaze)
        {
            return;
        }

        m_FireLevel = level;
        m_LevelTimestamp = Clock.Time;
        var burns = level > Embers;
        var heat = Levels[level - Embers];
        m_MainFire.Emitting = m_Sparks.Emitting = m_SmokeSideLeft.Emitting = m_SmokeSideRight.Emitting = burns;
        // The row for Embers has no flame size, so the emitter, switched off just above, keeps its
        // last one.
        if (heat.Flame is var (smallest, largest))
        {
            Misc.SetStartSize(m_MainFire, smallest, largest);
        }
        Misc.SetStartSize(m_SmokeCore, heat.Smoke.Min, heat.Smoke.Max);
        m_BubblesBack.Rate = heat.BackBubbles;
        m_BubblesFront.Rate = heat.FrontBubbles;
        m_Steam.Rate = heat.Steam;
        m_Audio?.Pause(!burns);
        m_BubblesAudio?.Pause(!burns);
    }

    private sealed record Heat(
        (float Min, float Max)? Flame,
        (float Min, float Max) Smoke,
        float BackBubbles,
        float FrontBubbles,
        float Steam
    );
}
