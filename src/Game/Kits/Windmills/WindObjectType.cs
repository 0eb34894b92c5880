namespace Marrowvale.Game.Kits;

/// <summary>Marks a part of the wind machine.</summary>
public class WindObjectType : CompositorObjectTypeBase
{
    public WindViewType m_Type;

    public WindViewType GetObjectType() => m_Type;

    public override int GetObjectTypeInt() => (int)m_Type;
}
