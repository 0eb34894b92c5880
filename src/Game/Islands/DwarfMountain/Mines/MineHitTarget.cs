namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Passes a pick's blows on to a crystal rock.</summary>
public class MineHitTarget : UniversalToolHitTarget
{
    public RocksSplitting m_Rock = null!;

    public override void Hit(Vec3 position) => m_Rock.Hit(position);
}
