namespace Marrowvale.Game.Foundation;

/// <summary>Grows or shrinks an object.</summary>
public class TweenLocalScale : TweenScaleBase
{
    public NoArgumentDelegate? m_UpdateDelegate;

    public static TweenLocalScale Begin(Node go, float duration, Vec3 start, Vec3 end, float delay, Method method)
    {
        var tween = Between<TweenLocalScale>(go, duration, start, end, null, method);
        tween.delay = delay;
        return tween;
    }

    public static TweenLocalScale Begin(Node go, float duration, Vec3 end) =>
        Between<TweenLocalScale>(go, duration, go.LocalScale, end, null);

    public static TweenLocalScale Begin(Node go, float duration, Vec3 end, OnFinished? onFinish, Method method) =>
        Between<TweenLocalScale>(go, duration, go.LocalScale, end, onFinish, method);

    protected override void OnUpdate(float factor, bool isFinished)
    {
        Target.LocalScale = Mix(m_From, m_To, factor);
        m_UpdateDelegate?.Invoke();
    }
}
