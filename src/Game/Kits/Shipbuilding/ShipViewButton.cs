namespace Marrowvale.Game.Kits.Shipbuilding;

/// <summary>A tab of the ship station.</summary>
public class ShipViewButton : CompositorViewButton
{
    public ShipViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
