namespace Marrowvale.Game.Props;

/// <summary>An arm of two bones that reaches for a node: in every frame while enabled, or else when it is told to.</summary>
public class JointedArm : Component
{
    /// <summary>Each joint is the child of the one before it.</summary>
    public Node Shoulder = null!;
    public Node Elbow = null!;
    public Node Wrist = null!;
    public Node Target = null!;

    public override void OnLateFrame() => Process();

    public void Process()
    {
        var upper = Elbow.LocalPosition.XY;
        var lower = Wrist.LocalPosition.XY;
        var reach = Target.Position.XY - Shoulder.Position.XY;
        var cosine = Maths.DivideOrZero(
            upper.LengthSquared + reach.LengthSquared - lower.LengthSquared,
            2 * upper.Length * reach.Length
        );

        // The elbow stays on the side to which it was drawn.
        var bend = float.RadiansToDegrees(MathF.Acos(Maths.Clamp(cosine, -1, 1)));
        Point(Shoulder, upper, reach.Rotated(bend * Maths.Sign(Vec2.Cross(lower, upper))));
        Point(Elbow, lower, Target.Position.XY - Elbow.Position.XY);
    }

    private static void Point(Node joint, Vec2 bone, Vec2 direction) =>
        joint.Rotation = Quat.FromAngles(new(0, 0, Vec2.SignedAngle(bone, direction)));
}
