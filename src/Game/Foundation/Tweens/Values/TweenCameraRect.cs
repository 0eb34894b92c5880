namespace Marrowvale.Game.Foundation;

/// <summary>Moves and resizes the part of the screen that a camera draws.</summary>
public class TweenCameraRect : TweenBetween<Rect>
{
    public static TweenCameraRect Begin(Node go, float duration, Rect to, Rect from) =>
        AtOnce(Between<TweenCameraRect>(go, duration, from, to), duration);

    protected override void OnUpdate(float factor, bool isFinished) =>
        Get<Camera>()?.Viewport = Rect.FromCorners(
            Vec2.LerpUnclamped(from.Min, to.Min, factor),
            Vec2.LerpUnclamped(from.Max, to.Max, factor)
        );
}
