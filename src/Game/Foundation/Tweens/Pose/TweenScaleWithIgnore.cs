/*
 * Blends the node's local scale and, after each change, gives mIgnoreTransform the inverse of all
 * the scales above it. The Begin overloads differ in what they set and all go through Start. Check
 * the argument order when choosing one, as those with a curve take the end before the start.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Scales an object while one node below it keeps its size in the world.</summary>
public class TweenScaleWithIgnore : TweenBetween<Vec3>
{
    public Node? mIgnoreTransform;

    /// <summary>
    /// Without this, a tween added without Begin would hold zero vectors and shrink the object to
    /// nothing.
    /// </summary>
    public TweenScaleWithIgnore() => from = to = Vec3.One;

    public static TweenScaleWithIgnore Begin(
        Node go,
        float duration,
        Node? ignore,
        Vec3 start,
        Vec3 end,
        float delay,
        Method method
    ) =>
        Start(
            go,
            duration,
            ignore,
            start,
            end,
            tween =>
            {
                tween.delay = delay;
                tween.method = method;
            }
        );

    /// <summary>
    /// Starts from the scale the object has now, so a new call in mid-tween goes on without a jump.
    /// </summary>
    public static TweenScaleWithIgnore Begin(Node go, float duration, Node? ignore, Vec3 end, OnFinished? del = null) =>
        Begin(go, duration, ignore, go.LocalScale, end, del);

    public static TweenScaleWithIgnore Begin(
        Node go,
        float duration,
        Node? ignore,
        Vec3 end,
        OnFinished? del,
        Method method
    ) =>
        Start(
            go,
            duration,
            ignore,
            go.LocalScale,
            end,
            tween =>
            {
                tween.onFinished = del;
                tween.method = method;
            }
        );

    public static TweenScaleWithIgnore Begin(
        Node go,
        float duration,
        Node? ignore,
        Vec3 start,
        Vec3 end,
        OnFinished? del
    ) => Start(go, duration, ignore, start, end, tween => tween.onFinished = del);

    /// <summary>
    /// Takes end before start; both are Vec3, so swapping them compiles and plays the tween
    /// backwards.
    /// </summary>
    public static TweenScaleWithIgnore Begin(
        Node go,
        float duration,
        Node? ignore,
        Vec3 end,
        Vec3 start,
        Curve curve,
        OnFinished? del = null
    ) =>
        Start(
            go,
            duration,
            ignore,
            start,
            end,
            tween =>
            {
                tween.animationCurve = curve;
                tween.onFinished = del;
            }
        );

    public static TweenScaleWithIgnore Begin(
        Node go,
        float duration,
        Node? ignore,
        Vec3 end,
        Vec3 start,
        Curve curve,
        Method method
    ) =>
        Start(
            go,
            duration,
            ignore,
            start,
            end,
            tween =>
            {
                tween.animationCurve = curve;
                tween.method = method;
            }
        );

    protected override void OnUpdate(float factor, bool isFinished)
    {
        // Must come before the loop below, which reads this scale when the ignored node lies under
        // this one.
        Node.LocalScale = Mix(from, to, factor);
        if (mIgnoreTransform == null)
        {
            return;
        }
        var inherited = Vec3.One;
        for (var above = mIgnoreTransform.Parent; above != null; above = above.Parent)
        {
            inherited *= above.LocalScale;
        }
        // The node ends at a world scale of 1 whatever its own scale was: below parents scaled 2
        // and 1.5 it gets 1 / 3. DivideOrZero is used because a plain float division by a scale of
        // 0 gives infinity.
        mIgnoreTransform.LocalScale = new Vec3(
            Maths.DivideOrZero(1, inherited.X),
            Maths.DivideOrZero(1, inherited.Y),
            Maths.DivideOrZero(1, inherited.Z)
        );
    }

    private static TweenScaleWithIgnore Start(
        Node go,
        float duration,
        Node? ignore,
        Vec3 start,
        Vec3 end,
        Action<TweenScaleWithIgnore> adjust
    )
    {
        var tween = Between<TweenScaleWithIgnore>(go, duration, start, end);
        tween.mIgnoreTransform = ignore;
        // Runs after Between, so its settings win, and before AtOnce, which gets the finished
        // set-up.
        adjust(tween);
        return AtOnce(tween, duration);
    }
}
