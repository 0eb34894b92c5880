/*
 * Holds both ends of a vector tween and the node it drives, set up through Between.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>A tween between two vectors that may drive another node than its own.</summary>
public abstract class TweenOfNode : UITweener
{
    public Vec3 m_From;
    public Vec3 m_To;
    public Node? m_Transform;

    /// <summary>
    /// Falls back to the tween's own node when none was assigned.
    /// </summary>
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
        // A null method keeps the current one, whereas a null callback replaces it.
        tween.method = method ?? tween.method;
        return tween;
    }
}
