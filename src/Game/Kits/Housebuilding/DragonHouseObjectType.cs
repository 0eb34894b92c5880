namespace Marrowvale.Game.Kits;

/// <summary>Says which part of a dragon house an object is.</summary>
public class DragonHouseObjectType : CompositorObjectTypeBase
{
    public DragonHouseViewType m_Type;

    public override int GetObjectTypeInt() => (int)m_Type;
}
