/*
 * Writes the blend of both ends to the target's local position on each update. Begin without a
 * callback clears the one the tween held.
 */
namespace Marrowvale.Game.Foundation;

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
