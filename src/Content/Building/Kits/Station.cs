namespace Marrowvale.Content.Building;

/// <summary>The measures and the drawing that all construction stations share.</summary>
internal abstract class Station
{
    /// <summary>The radius of plugs and slots on the screen; they connect at twice this distance.</summary>
    public const float Reach = 1;

    /// <summary>The selector's upper edge, in a view that runs from -5 to 5.</summary>
    public const float SelectorTop = -2.75f;

    protected static readonly Vec2 HalfView = new(5 * Screen.Aspect, 5);

    public static ArtSheet Drawing => Art.Sheet("Building/Kits/Station");
}
