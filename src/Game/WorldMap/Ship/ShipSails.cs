namespace Marrowvale.Game.WorldMap;

/// <summary>A touch sets or furls the sails.</summary>
public class ShipSails : InteractableObject
{
    public ShipMoving m_Ship = null!;

    public override void ActionDown(Vec3 mousePosition, int index) => m_Ship.OnSails();
}
