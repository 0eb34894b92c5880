namespace Marrowvale.Content.Main;

/// <summary>The sorting orders of the game's canvases: negative, so that the learning screens cover them.</summary>
internal static class CanvasOrder
{
    public const int Gui = -100;
    public const int Pages = -90;
    public const int Gate = -80;
    public const int Fader = -70;
    public const int Preloader = -60;

    /// <summary>The one exception: the testers' screens cover everything.</summary>
    public const int Developer = 10_000;
}
