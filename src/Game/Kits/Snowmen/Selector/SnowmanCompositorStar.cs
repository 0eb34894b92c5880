/*
 * Switches a star's node on or off and sparkles just on the change from off to on, so
 * m_CurrentState must be compared before it is overwritten.
 */
namespace Marrowvale.Game.Kits;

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
