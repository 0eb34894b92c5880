namespace Marrowvale.Game.Foundation;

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
