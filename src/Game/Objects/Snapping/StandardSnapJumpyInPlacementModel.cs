namespace Marrowvale.Game.Objects;

/// <summary>The target of a snap that leaves the object where it was dropped.</summary>
public class StandardSnapJumpyInPlacementModelParams(
    Node parent,
    Vec3 localPosition,
    Vec3 localRotation,
    Vec3 localScale,
    ActionDelegate? actionFinished,
    float inY
) : StandardSnapPlacementModelParams(parent, localPosition, false, localRotation, localScale, actionFinished)
{
    public float In = inY;
}

/// <summary>A snap that only turns and scales the object into place.</summary>
public class StandardSnapJumpyInPlacementModel : StandardSnapPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        TweenPose(FreshTween(), Target.LocalRotation, Target.LocalScale);
    }

    public override void InstantFinalization() => FinishAtOnce();

    public override void AllTweensFinished() => Finalization();
}
