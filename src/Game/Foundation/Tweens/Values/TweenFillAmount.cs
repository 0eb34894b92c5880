/*
 * Blends the fill of the node's UiImage between two amounts, and updates nothing when the node has
 * no image.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Fills or empties a GUI image, such as a progress bar.</summary>
public class TweenFillAmount : TweenBetween<float>
{
    public TweenFillAmount() => to = 1;

    /// <summary>
    /// Starts from the fill shown now, or from 0 without an image.
    /// </summary>
    public static TweenFillAmount Begin(Node go, float duration, float fill, float? delay = null) =>
        AtOnce(Begin(go, duration, go.Get<UiImage>()?.FillAmount ?? 0, fill, delay), duration);

    public static TweenFillAmount Begin(Node go, float duration, float start, float fill, float? delay)
    {
        var tween = Between<TweenFillAmount>(go, duration, start, fill);
        // With null, a reused tween keeps its earlier delay.
        tween.delay = delay ?? tween.delay;
        return tween;
    }

    protected override void OnUpdate(float factor, bool isFinished) =>
        Get<UiImage>()?.FillAmount = Maths.Lerp(from, to, factor);
}
