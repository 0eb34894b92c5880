namespace Marrowvale.Game.Kits;

/// <summary>Where the back and front layers of a ship's parts are gathered.</summary>
public class ShipCompositorRooting : InteractableObject
{
    public Node BackRoot = null!;
    public Node FrontRoot = null!;
}
