namespace Marrowvale.Content.Learning;

/// <summary>The sorting orders of the learning layer's canvases, from back to front. The game's lie below them all.</summary>
public static class LearningOrder
{
    public const int Splash = 90;
    public const int MainMenu = 100;
    public const int Onboarding = 110;
    public const int Registration = 120;
    public const int Questions = 130;
    public const int Terms = 150;
    public const int Gate = 200;
    public const int Overlay = 300;
    public const int Messages = 400;
    public const int Errors = 500;
}
