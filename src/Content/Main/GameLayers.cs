namespace Marrowvale.Content.Main;

/// <summary>The layers that the game uses beside those of the ground.</summary>
internal static class GameLayers
{
    public const int Gui = 5;
    public const int PosterCollider = 17;

    /// <summary>The colliders that name the parts of an island for analytics.</summary>
    public const int Zones = 18;

    /// <summary>The world map, which lies in the same space as the islands and has a camera of its own.</summary>
    public const int Map = 19;

    public static void Define()
    {
        GroundLayers.Define();
        Layers.Define(Gui, "GUI");
        Layers.Define(PosterCollider, "PosterCollider");
        Layers.Define(Zones, "Zones");
        Layers.Define(Map, "Map");
    }
}
