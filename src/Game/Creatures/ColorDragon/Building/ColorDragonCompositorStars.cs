namespace Marrowvale.Game.Creatures;

/// <summary>The row of stars that shows how far a build has come.</summary>
public class ColorDragonCompositorStars : Component
{
    private const float Delay = 0.5f;

    public ColorDragonCompositorStar[] m_Stars = [];

    private Routine? m_EnableCrtn;

    /// <summary>What the last delayed update showed.</summary>
    private int prevCount;

    /// <param name="count">How many are lit.</param>
    /// <param name="manual">The child did it: the stars follow in a moment, and chime if there are more.</param>
    public void SetCount(int count, bool manual)
    {
        StopRoutine(m_EnableCrtn);
        m_EnableCrtn = manual ? StartRoutine(ShowLater(count)) : null;
        if (!manual)
        {
            Show(count);
        }
    }

    private IEnumerator ShowLater(int count)
    {
        yield return Wait.Seconds(Delay);
        if (prevCount < count)
        {
            SoundManager.Instance.CreateAudio(CastleSounds.MagicDust, delay: 0, loop: false, Node, inGame: false);
        }
        Show(count);
        prevCount = count;
    }

    private void Show(int count)
    {
        foreach (var (i, star) in m_Stars.Index())
        {
            star.SetOn(i < count);
        }
    }
}

/// <summary>One star of a station's rating, which sparkles as it lights up.</summary>
public class ColorDragonCompositorStar : Component
{
    private const float SparkleSeconds = 2;

    /// <summary>The lit star.</summary>
    public Node m_OnOffSceneObject = null!;

    private bool m_CurrentState;

    public void SetOn(bool on)
    {
        m_OnOffSceneObject.SetActive(on);
        if (on && !m_CurrentState)
        {
            var at = m_OnOffSceneObject.Position + Vec3.Back;
            ParticleManager.CreateEffect(ParticleType.VIK_ConstructorYellowDiamondAppear, at, SparkleSeconds);
        }
        m_CurrentState = on;
    }
}
