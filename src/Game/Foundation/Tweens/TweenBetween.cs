/*
 * Keeps the two end values of a tween, where Between first restarts the node's tween of type T
 * through Begin and then overwrites both ends.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>A tween from one value to another.</summary>
public abstract class TweenBetween<TValue> : UITweener
{
    public TValue from = default!;
    public TValue to = default!;

    protected static T Between<T>(Node go, float duration, TValue from, TValue to)
        where T : TweenBetween<TValue>, new()
    {
        var tween = Begin<T>(go, duration);
        tween.from = from;
        tween.to = to;
        return tween;
    }
}
