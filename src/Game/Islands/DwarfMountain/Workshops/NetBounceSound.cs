namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Lets a clip's events play one of several bounces.</summary>
public class NetBounceSound : Component
{
    public SoundType[] m_BounceSounds = [];

    public void BounceSound() => Node.PlaySound(m_BounceSounds[Rng.Range(0, m_BounceSounds.Length)]);
}
