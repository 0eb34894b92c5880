namespace Marrowvale.Game.Creatures;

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
