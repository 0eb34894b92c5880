namespace Marrowvale.Game.Foundation;

/// <summary>Raises or lowers an object in its parent and leaves its depth alone.</summary>
public class TweenPositionY_NoOrder : TweenBetween<float>
{
    public static TweenPositionY_NoOrder Begin(
        Node go,
        float delay,
        float duration,
        float from,
        float to,
        OnFinished? onFinished,
        Method method
    )
    {
        var tween = Between<TweenPositionY_NoOrder>(go, duration, from, to);
        tween.delay = delay;
        tween.onFinished = onFinished;
        tween.method = method;
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) =>
        Node.LocalPosition = Node.LocalPosition.WithY(Mix(from, to, factor));
}
