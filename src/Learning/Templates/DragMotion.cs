using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>The small moves and the finger rule that tiles, lines and clock hands have in common.</summary>
internal static class DragMotion
{
    /// <summary>The broadcast that frees everything that was locked while one thing was held.</summary>
    public const string FreeAll = "reset";

    private const float CollapseSeconds = 0.3f;

    /// <summary>Where the finger is, while there is exactly one.</summary>
    public static Vec2? OnlyFinger => Touches.Raw is [var touch] ? touch.Position : null;

    public static bool SeveralFingers => Touches.Raw.Count > 1;

    /// <summary>The i-th thing of a question comes up this long after the set-up.</summary>
    public static float ShowDelayOf(int i) => 2 + 0.5f * i;

    extension(Node node)
    {
        /// <summary>Two steps of size and back to normal, a tenth of a second each.</summary>
        public void Pulse(float first, float second, Action? done = null, Ease firstEase = Ease.Linear)
        {
            const float Beat = 0.1f;
            node.ScaleTo(first, Beat)
                .Eased(firstEase)
                .Then(() => node.ScaleTo(second, Beat).Then(() => node.ScaleTo(1, Beat).Then(done)));
        }

        /// <summary>Shrinks and fades a panel away.</summary>
        /// <returns>The fade.</returns>
        public ScreenTween Collapse(Vec3 endScale, float delay)
        {
            ScreenTween.Scale(node, endScale, CollapseSeconds).Eased(Ease.InBack).Delayed(delay);
            return ScreenTween.Fade(node.Group, 0, CollapseSeconds).Eased(Ease.InBack).Delayed(delay);
        }
    }

    /// <summary>Hides a tile or an item until the next question.</summary>
    public static void PutAway(this Brindle.Tween.Utility.TweenPanel item)
    {
        item.showDelay = 0.8f;
        item.Node.LocalPosition = Vec3.One;
        item.Node.SetActive(false);
    }
}
