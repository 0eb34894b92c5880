namespace Marrowvale.Game.Kits;

/// <summary>The tab of one type of house part.</summary>
public class DragonHouseViewButton : CompositorViewButton
{
    public DragonHouseViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
