namespace Marrowvale.Game.WorldMap;

/// <summary>Slides a page in from the right over the title screen, and out again.</summary>
public static class SidePage
{
    /// <summary>The height of a page's canvas, in its own units.</summary>
    public const float CanvasHeight = 700;

    private static readonly Vec3 Away = new(Screen.Aspect * CanvasHeight, 0);

    public static void Stow(Node panel, Camera camera)
    {
        panel.LocalPosition = Away;
        panel.SetActive(false);
        camera.Enabled = false;
    }

    public static void Slide(Node panel, Camera camera, bool open)
    {
        if (open)
        {
            panel.SetActive(true);
            camera.Enabled = true;
        }

        TweenAdaptive
            .Begin(panel)
            .DelayFrames(2)
            .LocalPosition(open ? Vec3.Zero : Away, 0.35f)
            .SmoothOut(0.2f)
            .SmoothIn(10)
            .FinishMethod(open ? () => Intro.Instance.OrNull()?.Disable(true) : () => Stow(panel, camera))
            .Go();
        if (!open && StateManager.Current is IntroState)
        {
            Intro.Instance.OrNull()?.Enable(GameStateAnimationValue.StartInAnimation);
        }
    }
}
