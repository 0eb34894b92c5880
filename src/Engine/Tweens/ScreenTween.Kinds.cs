namespace Marrowvale.Engine.Tweens;

public sealed partial class ScreenTween
{
    /// <summary>To a position in the world.</summary>
    public static ScreenTween Move(Node node, Vec3 to, float seconds) =>
        Change(node, () => node.Position, value => node.Position = value, to, seconds);

    public static ScreenTween MoveLocal(Node node, Vec3 to, float seconds) =>
        Change(node, () => node.LocalPosition, value => node.LocalPosition = value, to, seconds);

    public static ScreenTween Scale(Node node, Vec3 to, float seconds) =>
        Change(node, () => node.LocalScale, value => node.LocalScale = value, to, seconds);

    /// <summary>To local angles, the short way round.</summary>
    public static ScreenTween TurnTo(Node node, Vec3 angles, float seconds) =>
        Start(
            node,
            seconds,
            () =>
            {
                var from = node.LocalAngles;
                var turn = new Vec3(
                    Maths.DeltaAngle(from.X, angles.X),
                    Maths.DeltaAngle(from.Y, angles.Y),
                    Maths.DeltaAngle(from.Z, angles.Z)
                );
                return t => node.LocalAngles = t == 1 ? angles : from + turn * t;
            }
        );

    public static ScreenTween Value(Entity? owner, float from, float to, float seconds, Action<float> write) =>
        Change(owner, () => from, write, to, seconds);

    public static ScreenTween Value(Entity? owner, Vec2 from, Vec2 to, float seconds, Action<Vec2> write) =>
        Change(owner, () => from, (Vec3 value) => write(value.XY), to, seconds);

    /// <summary>Any number, from whatever it is when the delay ends.</summary>
    public static ScreenTween Change(Entity? owner, Func<float> read, Action<float> write, float to, float seconds) =>
        Start(
            owner,
            seconds,
            () =>
            {
                var from = read();
                return t => write(t == 1 ? to : Maths.LerpUnclamped(from, to, t));
            }
        );

    /// <summary>Any vector, from whatever it is when the delay ends.</summary>
    public static ScreenTween Change(Entity? owner, Func<Vec3> read, Action<Vec3> write, Vec3 to, float seconds) =>
        Start(
            owner,
            seconds,
            () =>
            {
                var from = read();
                return t => write(t == 1 ? to : Vec3.LerpUnclamped(from, to, t));
            }
        );

    /// <summary>Chases another node at a constant speed, and keeps to it until cancelled or either is destroyed.</summary>
    public static ScreenTween Follow(Node node, Node? target, float unitsPerSecond)
    {
        var tween = Start(node, float.PositiveInfinity, Nothing);
        return tween.OnStep(_ =>
        {
            if (target == null)
            {
                tween.Cancel();
                return;
            }
            node.Position = Vec3.MoveTowards(node.Position, target.Position, unitsPerSecond * tween.FrameDelta);
        });
    }

    /// <summary>A call that waits. With no owner, nothing but cancelling keeps it from coming.</summary>
    public static ScreenTween CallLater(Entity? owner, float seconds, Action? action) =>
        Start(owner, seconds, Nothing).Then(action);

    private static Action<float> Nothing() => static _ => { };
}
