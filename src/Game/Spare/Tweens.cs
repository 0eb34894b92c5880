/*
 * Moves, scales or merely times nodes over a set duration, and holds three small components that
 * settle, chain or rewind such tweens. Callers use the static Begin methods, which get a tween
 * from Between with its two end values and then set its delay, callbacks, curve or method. Where
 * AtOnce is used it comes last, once those settings are in place. As a tween runs, OnUpdate
 * receives a factor and writes the blend of the two end values to the node; two of the classes
 * leave OnUpdate empty and serve for their timing alone.
 */
namespace Marrowvale.Game.Foundation;

// Movements, fades and switches that motion clips make here.

/// <summary>Shows the end pose of a tween that was cut short by hiding its object, when the object comes back.</summary>
public class MoveToTweenEndOnDisable : Component
{
    public override void OnActivate()
    {
        // Only a tween that is still enabled is moved to its end; with a disabled tween, or none,
        // the object stays as it is.
        if (Get<UITweener>() is { Enabled: true } tween)
        {
            tween.Sample(1, false);
        }
    }
}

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
        var tween = Between<TweenAnchorPosition>(go, duration, start, end);
        tween.onFinished = onFinished;
        tween.method = method;
        return tween;
    }

    /// <summary>
    /// Splits one vector over two places: X and Y are distances from the anchors, while Z is depth
    /// in the local position. LocalPosition is read again after the anchored position is set, so
    /// WithZ keeps the X and Y that the line before may have changed.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished)
    {
        var position = Mix(from, to, factor);
        Node.UiRect.AnchoredPosition = position.XY;
        Node.LocalPosition = Node.LocalPosition.WithZ(position.Z);
    }
}

/// <summary>Slides an object sideways in the world.</summary>
public class TweenPositionX : TweenPositionBase
{
    /// <summary>
    /// The two numbers travel in the X part of a vector because the base class stores vectors: a
    /// from of 3 becomes (3, 0, 0). OnUpdate reads back X alone.
    /// </summary>
    public static TweenPositionX Begin(
        Node go,
        float duration,
        float from,
        float to,
        bool destroyafter,
        Method method,
        OnFinished? fMethod
    ) => Between<TweenPositionX>(go, duration, Vec3.Right * from, Vec3.Right * to, fMethod, method);

    /// <summary>
    /// Y and Z are taken from the target's present position on each update, so something else may
    /// move it along those axes during the slide.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) =>
        Target.Position = Target.Position.WithX(Mix(m_From.X, m_To.X, factor));
}

/// <summary>Times a fall and runs its callbacks, but moves nothing.</summary>
public class TweenPositionY : TweenPositionBase
{
    public int m_Floor;
    public float m_GroundZet;
    public float m_FinalZet;

    public static TweenPositionY Begin(
        Node go,
        float duration,
        float from,
        float to,
        float groundZ,
        bool destroyafter,
        Method method,
        OnFinished? fMethod,
        OnFinished? maxValue,
        int floor
    )
    {
        var tween = Between<TweenPositionY>(go, duration, Vec3.Up * from, Vec3.Up * to, fMethod, method);
        tween.m_Floor = floor;
        tween.m_GroundZet = groundZ;
        tween.m_FinalZet = groundZ;
        // The fall follows the game's time scale, so slowing the game slows the fall and its
        // callbacks too.
        tween.ignoreTimeScale = false;
        tween.onMaxValue = maxValue;
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) { }
}

/// <summary>A tween that keeps time and turns nothing.</summary>
public class TweenRotationBase : UITweener
{
    protected override void OnUpdate(float factor, bool isFinished) { }
}

/// <summary>Scales an object while one node below it keeps its size in the world.</summary>
public class TweenScaleWithIgnore : TweenBetween<Vec3>
{
    public Node? mIgnoreTransform;

    /// <summary>
    /// Equal ends of one mean that a tween added without Begin holds its object at normal scale
    /// instead of shrinking it to zero.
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
    /// Starts from the scale the node has at the moment of the call, so a call made during another
    /// scaling carries on from the size reached.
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
    /// Here end comes before start, the reverse of the overloads that take no curve. Both are Vec3,
    /// so swapped arguments still compile and the scaling plays backwards.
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
        // The node must be scaled before the walk below, which reads this new scale; in the other
        // order the ignored node would be corrected for the previous update.
        Node.LocalScale = Mix(from, to, factor);
        if (mIgnoreTransform == null)
        {
            return;
        }
        // Multiplies the local scales of all the ancestors, starting at the parent so that the
        // ignored node's own scale stays out. With a parent at 2 and a grandparent at 3 the
        // product is 6, and the node gets 1/6, which brings it back to one in the world. Whatever
        // local scale it had before is overwritten.
        var inherited = Vec3.One;
        for (var above = mIgnoreTransform.Parent; above != null; above = above.Parent)
        {
            inherited *= above.LocalScale;
        }
        mIgnoreTransform.LocalScale = new Vec3(
            Maths.DivideOrZero(1, inherited.X),
            Maths.DivideOrZero(1, inherited.Y),
            Maths.DivideOrZero(1, inherited.Z)
        );
    }

    /// <summary>
    /// Shared by the overloads: adjust sets what differs between them, and it runs before AtOnce so
    /// that the tween is complete when handed over.
    /// </summary>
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
        adjust(tween);
        return AtOnce(tween, duration);
    }
}

/// <summary>Keeps an object wandering between listed positions, never to the same one twice running.</summary>
public class RandomLocalTween : Component
{
    private const float UnitsPerSecond = 100;

    public int m_LastIndex;
    public List<Vec3> m_Positions = [];
    public TweenLocalPosition m_Tween = null!;

    public override void OnFirstFrame()
    {
        m_Tween = Get<TweenLocalPosition>() ?? Node.Add<TweenLocalPosition>();
        StartNextMove();
    }

    /// <summary>
    /// Cuts the chain, not the move: the current slide still runs to its end, but nothing starts
    /// another. Before the first frame there is no tween yet, and the call does nothing.
    /// </summary>
    public void StopAnimation() => m_Tween?.onFinished = null;

    private void StartNextMove()
    {
        // With no other position to go to, the draw below would never end.
        if (m_Positions.Count < 2)
        {
            return;
        }
        // Draws again until the index changes. As m_LastIndex begins at 0 unless set elsewhere,
        // the first move does not go to position 0, and with just two positions the object goes
        // back and forth.
        var previous = m_LastIndex;
        while (m_LastIndex == previous)
        {
            m_LastIndex = Rng.Range(0, m_Positions.Count);
        }
        m_Tween.m_From = Node.LocalPosition;
        m_Tween.m_To = m_Positions[m_LastIndex];
        // Time depends on the distance in Y alone: from Y 50 to Y 250 is 200 units, which takes 2
        // seconds.
        m_Tween.duration = MathF.Abs(m_Tween.m_To.Y - m_Tween.m_From.Y) / UnitsPerSecond;
        // Each finished move calls this method again, and that is what keeps the wandering going.
        // The same tween component is reused, so it has to be rewound and enabled after its new
        // ends are set.
        m_Tween.onFinished = StartNextMove;
        m_Tween.Reset();
        m_Tween.Enabled = true;
    }
}

/// <summary>Makes the object's tweens play from the start each time the object comes back.</summary>
public class ResetTween : Component
{
    public override void OnDeactivate()
    {
        // Rewinding happens as the object goes away, so its tweens are ready before it returns.
        // Enabling them includes those that had already stopped.
        foreach (var tween in GetAll<UITweener>())
        {
            tween.Reset();
            tween.Enabled = true;
        }
    }
}
