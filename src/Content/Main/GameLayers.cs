namespace Marrowvale.Content.Main;

/// <summary>The layers that the game uses beside those of the ground.</summary>
internal static class GameLayers
{
    public const int Gui = 5;
    public const int PosterCollider = 17;

    /// <summary>The colliders that name the parts of an island for analytics.</summary>
    public const int Zones = 18;

    public static void Define()
    {
        GroundLayers.Define();
        Layers.Define(Gui, "GUI");
        Layers.Define(PosterCollider, "PosterCollider");
        Layers.Define(Zones, "Zones");
    }
}
