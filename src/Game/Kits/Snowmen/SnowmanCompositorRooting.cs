namespace Marrowvale.Game.Kits;

/// <summary>Where the back and front layers of a snowman's parts are gathered.</summary>
public class SnowmanCompositorRooting : InteractableObject
{
    public Node BackRoot = null!;
    public Node FrontRoot = null!;
}
