/*
 * Blends a vector whose x and y are the anchored position and whose z is the local depth.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Slides a GUI element between two distances from its anchors.</summary>
public class TweenAnchorPosition : TweenBetween<Vec3>
{
    public static TweenAnchorPosition Begin(Node go, float duration, Vec3 start, Vec3 end, float delay)
    {
        var tween = Between<TweenAnchorPosition>(go, duration, start, end);
        tween.delay = delay;
        return tween;
    }

    public static TweenAnchorPosition Begin(
        Node go,
        float duration,
        Vec3 start,
        Vec3 end,
        OnFinished? onFinished,
        Method method
    )
    {
        // Unlike the other overload, this one replaces the callback and method and leaves the
        // delay alone.
        var tween = Between<TweenAnchorPosition>(go, duration, start, end);
        tween.onFinished = onFinished;
        tween.method = method;
        return tween;
    }

    protected override void OnUpdate(float factor, bool isFinished)
    {
        var position = Mix(from, to, factor);
        Node.UiRect.AnchoredPosition = position.XY;
        // Reads the local position after the anchored write, so its current x and y are kept.
        Node.LocalPosition = Node.LocalPosition.WithZ(position.Z);
    }
}
