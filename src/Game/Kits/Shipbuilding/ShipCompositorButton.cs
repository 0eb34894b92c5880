namespace Marrowvale.Game.Kits;

/// <summary>Opens the ship station, unless the sky is full of ships already.</summary>
public class ShipCompositorButton : DragonHouseComposeButton
{
    public override void Do()
    {
        if (ShipLimitBoard.GetCurrentShipCount() <= ShipLimitBoard.MostShips)
        {
            base.Do();
        }
    }
}
