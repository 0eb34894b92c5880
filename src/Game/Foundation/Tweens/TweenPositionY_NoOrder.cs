/*
 * Drives one node's local height or local angles between two stored ends. The Begin methods
 * restart the node's tween through Between, set what differs, and hand it to AtOnce, which applies
 * the end when the duration is 0 or less. Later updates reach OnUpdate with the eased factor.
 */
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

    /// <summary>
    /// The position is read afresh on each update, so changes that other code makes to X and Z are
    /// kept.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) =>
        Node.LocalPosition = Node.LocalPosition.WithY(Mix(from, to, factor));
}

/// <summary>Runs the local angles straight from one value to another, through as many turns as lie between.</summary>
public class TweenRotationLinear : TweenBetween<Vec3>
{
    public static TweenRotationLinear Begin(Node go, float duration, Quat rot) => Begin(go, duration, rot.Angles);

    public static TweenRotationLinear Begin(Node go, float duration, Vec3 rot, bool loop = false)
    {
        var tween = Between<TweenRotationLinear>(go, duration, go.LocalAngles, rot);
        // Set after Between, because Begin puts the style back to Once.
        tween.style = loop ? Style.Loop : Style.Once;
        return AtOnce(tween, duration);
    }

    public static TweenRotationLinear Begin(Node go, float duration, Vec3 rot, Curve curve)
    {
        var tween = Between<TweenRotationLinear>(go, duration, go.LocalAngles, rot);
        tween.animationCurve = curve;
        return AtOnce(tween, duration);
    }

    /// <summary>
    /// Angles are blended as plain numbers: from 0 to 720, a factor of 0.5 gives 360.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) => Node.LocalAngles = Vec3.Lerp(from, to, factor);
}
