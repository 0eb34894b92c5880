namespace Marrowvale.Game.Foundation;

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
