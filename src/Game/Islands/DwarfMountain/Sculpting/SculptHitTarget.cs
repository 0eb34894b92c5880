namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Passes the sculptor's blows on to one part of a block.</summary>
public class SculptHitTarget : UniversalToolHitTarget
{
    public Sculpt m_Sculpt = null!;

    public override void Hit(Vec3 position) => m_Sculpt.Hit(position);

    public override bool IsAvailable() => m_Sculpt.IsAvailable();
}
