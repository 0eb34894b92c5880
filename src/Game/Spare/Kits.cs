namespace Marrowvale.Game.Kits;

// Classes that add nothing to those that they extend.

/// <summary>A decoration of the snowman station that holds still while the lift moves.</summary>
public class SnowmanCompositorAnimatorBase : AdvancedBehaviour_Old
{
    public override void OnCreate() => SetStatic(false);

    public virtual void SetStatic(bool isStatic) { }
}

// Markers and records that nothing reads.

/// <summary>A row of stars for the snowman station.</summary>
public class SnowmanCompositorStars : Component
{
    public SnowmanCompositorStar[] m_Stars = [];
    public int prevCount;
}

// Parts that act only when called, and that no code or control calls.

/// <summary>A star that sparkles as it lights up.</summary>
public class SnowmanCompositorStar : Component
{
    private const float SparkleSeconds = 2;

    public Node m_OnOffSceneObject = null!;
    public bool m_CurrentState;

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
