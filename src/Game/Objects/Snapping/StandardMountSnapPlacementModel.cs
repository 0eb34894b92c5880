namespace Marrowvale.Game.Objects;

/// <summary>The point on a character that a thing slides onto, and its pose there.</summary>
public class StandardMountSnapPlacementModelParams(
    Node parent,
    Vec3 localPosition,
    Vec3 localRotation,
    Vec3 localScale,
    ActionDelegate? actionFinished
) : PlacementModelBaseParams
{
    public Node Parent = parent;
    public Vec3 LocalRotation = localRotation;
    public Vec3 LocalPosition = localPosition;
    public Vec3 LocalScale = localScale;
    public ActionDelegate? ActionFinished = actionFinished;
}

/// <summary>The short slide of a thing onto a character; it stays in front until it has arrived.</summary>
public class StandardMountSnapPlacementModel : StandardDynamicPlacementModel
{
    private StandardMountSnapPlacementModelParams Target => (StandardMountSnapPlacementModelParams)m_Parameters!;

    private string Session => "Mount_" + this.HashKey();

    private string FrameKey => "snap_mount_" + this.HashKey();

    public override void Construct()
    {
        m_Parent.LockBySession(Session);
        FastRotation(Target.LocalRotation);
        var node = GetTransform();
        node.SetParent(Target.Parent);
        var slide = FreshTween()
            .LocalPosition(Target.LocalPosition.WithZ(node.LocalPosition.Z), StandardSnapPlacementModel.Seconds);
        TweenPose(slide, Target.LocalRotation, Target.LocalScale);
        FrameManager.Instance.Register(FrameKey);
    }

    public override void InstantFinalization()
    {
        JumpToLocalPose(Target.LocalPosition, Target.LocalRotation, Target.LocalScale);
        Finalization();
    }

    public override void Destruct()
    {
        base.Destruct();
        FrameManager.Instance?.Unregister(FrameKey);
    }

    public override void AllTweensFinished()
    {
        Finalization();
        GetTransform().LocalPosition = Target.LocalPosition;
    }

    public void Finalization() => Settle(Session, Target.ActionFinished, PlacementStates.IdleAfterMount);

    /// <summary>Mirrors at once: a flat thing that turned about x or y would be seen edge on.</summary>
    public void FastRotation(Vec3 rotation) =>
        GetTransform().LocalAngles = rotation.WithZ(GetTransform().LocalAngles.Z);
}
