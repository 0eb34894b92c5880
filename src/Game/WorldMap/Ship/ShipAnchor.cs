namespace Marrowvale.Game.WorldMap;

/// <summary>A touch drops or weighs the anchor.</summary>
public class ShipAnchor : InteractableObject
{
    public ShipMoving m_Ship = null!;

    public override void ActionDown(Vec3 mousePosition, int index) => m_Ship.OnAnchor();
}
