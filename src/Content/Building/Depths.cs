namespace Marrowvale.Content.Building;

/// <summary>The depths of an island's layers; smaller is nearer to the eye.</summary>
internal static class Depths
{
    public const float Backdrop = 40;

    /// <summary>Between two layers of scenery.</summary>
    public const float SceneryStep = 0.01f;

    /// <summary>How much deeper the ground gets for each unit up the screen; its front edge is at 0.</summary>
    public const float GroundSlope = 1.4f;

    /// <summary>Scenery that everything on the ground passes behind.</summary>
    public const float Foreground = -20;
    public const float Tray = -300;
    public const float Dragged = -320;
    public const float Buttons = -340;
    public const float TopLayer = -360;
    public const float Camera = -400;
    public const float Furthest = 200;
}
