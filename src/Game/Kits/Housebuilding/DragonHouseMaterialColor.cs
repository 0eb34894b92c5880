namespace Marrowvale.Game.Kits;

/// <summary>A picture of a house part that wears its type's colour.</summary>
public class DragonHouseMaterialColor : CompositorMaterialColor
{
    public DragonHouseViewType m_Type;

    public override int GetGetObjectType() => (int)m_Type;
}
