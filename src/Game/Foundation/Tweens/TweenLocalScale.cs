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

/// <summary>A tween between two vectors that may drive another node than its own.</summary>
public abstract class TweenOfNode : UITweener
{
    public Vec3 m_From;
    public Vec3 m_To;
    public Node? m_Transform;

    protected Node Target => m_Transform != null ? m_Transform : Node;

    protected static T Between<T>(
        Node go,
        float duration,
        Vec3 from,
        Vec3 to,
        OnFinished? finished,
        Method? method = null
    )
        where T : TweenOfNode, new()
    {
        var tween = Begin<T>(go, duration);
        tween.m_From = from;
        tween.m_To = to;
        tween.m_Transform = go;
        tween.onFinished = finished;
        tween.method = method ?? tween.method;
        return tween;
    }
}

/// <summary>The tweens that size an object.</summary>
public abstract class TweenScaleBase : TweenOfNode;

/// <summary>The tweens that place an object, so that code can find and stop whichever is running.</summary>
public abstract class TweenPositionBase : TweenOfNode;

/// <summary>Moves an object between two positions in its parent.</summary>
public class TweenLocalPosition : TweenPositionBase
{
    public static TweenLocalPosition Begin(
        Node go,
        float duration,
        Vec3 from,
        Vec3 to,
        OnFinished? fMethod = null,
        Method method = Method.Linear
    ) => Between<TweenLocalPosition>(go, duration, from, to, fMethod, method);

    protected override void OnUpdate(float factor, bool isFinished) => Target.LocalPosition = Mix(m_From, m_To, factor);
}

/// <summary>Turns an object the shortest way between two sets of angles, as a door swings.</summary>
public class TweenLocalRotation : TweenPositionBase
{
    public static TweenLocalRotation Begin(Node go, float duration, Vec3 rot, OnFinished? fMethod = null) =>
        Begin(go, duration, go.Angles, rot, fMethod);

    public static TweenLocalRotation Begin(Node go, float duration, Vec3 start, Vec3 end, OnFinished? fMethod = null) =>
        Between<TweenLocalRotation>(go, duration, start, end, fMethod);

    protected override void OnUpdate(float factor, bool isFinished) =>
        Target.LocalRotation = Quat.Slerp(Quat.FromAngles(m_From), Quat.FromAngles(m_To), factor);
}

/// <summary>Whether a position is meant in the world or in the parent.</summary>
public enum TweenPositionType
{
    Global,
    Local,
}

/// <summary>Moves an object between two world or local positions.</summary>
public class TweenPosition : TweenPositionBase
{
    public TweenPositionType m_Type;

    public static TweenPosition Begin(
        Node go,
        float duration,
        Vec3 pos,
        Vec3 from,
        OnFinished? fMethod,
        Method method,
        TweenPositionType type
    )
    {
        var tween = Between<TweenPosition>(go, duration, from, pos, fMethod, method);
        tween.m_Type = type;
        return tween;
    }

    protected override void OnUpdate(float factor, bool isFinished)
    {
        if (m_Type == TweenPositionType.Global)
        {
            Target.Position = Mix(m_From, m_To, factor);
        }
        else
        {
            Target.LocalPosition = Mix(m_From, m_To, factor);
        }
    }
}
