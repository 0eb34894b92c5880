/*
 * Each touch leaves a particle effect at the touched point for 2 seconds and plays a sound from
 * the pool's own node.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Water that splashes where it is touched.</summary>
public class WaterPool : InteractableObject
{
    private const float SplashSeconds = 2;

    public ParticleType m_ParticleType;
    public SoundType m_SoundType;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        ParticleManager.CreateEffect(m_ParticleType, mousePosition, SplashSeconds);
        Node.PlaySound(m_SoundType);
    }
}
