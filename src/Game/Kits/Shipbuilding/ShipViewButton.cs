namespace Marrowvale.Game.Kits;

/// <summary>A tab of the ship station.</summary>
public class ShipViewButton : CompositorViewButton
{
    public ShipViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
