/*
 * Blends only the x of both ends and takes y and z from the target on each update, so other code
 * may move it on those axes meanwhile.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Slides an object sideways in the world.</summary>
public class TweenPositionX : TweenPositionBase
{
    public static TweenPositionX Begin(
        Node go,
        float duration,
        float from,
        float to,
        bool destroyafter,
        Method method,
        OnFinished? fMethod
    ) => Between<TweenPositionX>(go, duration, Vec3.Right * from, Vec3.Right * to, fMethod, method);

    protected override void OnUpdate(float factor, bool isFinished) =>
        Target.Position = Target.Position.WithX(Mix(m_From.X, m_To.X, factor));
}
