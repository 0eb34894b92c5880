namespace Brindle.MathsTemplate;

/// <summary>The ways in which the parts of an answer panel leave the screen and are made whole again.</summary>
internal static class PanelMotions
{
    private const float CloseSeconds = 0.3f;

    extension(Node node)
    {
        public UiGroup Group => node.GetOrAdd<UiGroup>();

        /// <summary>Undoes a closing: full size and fully opaque.</summary>
        public void Restore()
        {
            node.LocalScale = Vec3.One;
            node.Group.Alpha = 1;
        }

        public void RestoreAndShow()
        {
            node.Restore();
            node.SetActive(true);
        }

        public void RestoreAndHide()
        {
            node.Restore();
            node.SetActive(false);
        }

        public ScreenTween ScaleTo(float size, float seconds, float delay = 0, Ease ease = Ease.Linear) =>
            ScreenTween.Scale(node, Vec3.One * size, seconds).Delayed(delay).Eased(ease);

        /// <summary>Narrows to nothing while it fades.</summary>
        public Departure FoldAway(float delay, float seconds = CloseSeconds) =>
            new(ScreenTween.Scale(node, new(0, 1, 1), seconds).Delayed(delay), node.FadeAway(delay, seconds));

        /// <summary>Shrinks to nothing while it fades.</summary>
        public Departure ShrinkAway(float delay, float fadeSeconds = CloseSeconds) =>
            new(node.ScaleTo(0, CloseSeconds, delay), node.FadeAway(delay, fadeSeconds));

        private ScreenTween FadeAway(float delay, float seconds) =>
            ScreenTween.Fade(node.Group, 0, seconds).Delayed(delay);
    }

    public static void Cancel(params ReadOnlySpan<int?> tweenIds)
    {
        foreach (var id in tweenIds)
        {
            ScreenTween.Cancel(id);
        }
    }
}

/// <summary>The two tweens with which a part of a panel leaves the screen.</summary>
internal readonly record struct Departure(ScreenTween Scale, ScreenTween Fade)
{
    public (int Scale, int Fade) Ids => (Scale.Id, Fade.Id);

    /// <summary>When the fade has ended.</summary>
    public Departure Then(Action done) => this with { Fade = Fade.Then(done) };
}
