namespace Marrowvale.Game.Objects;

/// <summary>The spot that an object slides into, and its pose there.</summary>
public class StandardSnapPlacementModelParams(
    Node parent,
    Vec3 localPosition,
    bool instantZet,
    Vec3 localRotation,
    Vec3 localScale,
    ActionDelegate? actionFinished
) : PlacementModelBaseParams
{
    public Node Parent = parent;
    public Vec3 LocalRotation = localRotation;
    public bool InstantZet = instantZet;
    public Vec3 LocalPosition = localPosition;
    public Vec3 LocalScale = localScale;
    public ActionDelegate? ActionFinished = actionFinished;
}

/// <summary>The short slide of an object into a holder's spot, during which no finger can take it.</summary>
public class StandardSnapPlacementModel : StandardDynamicPlacementModel
{
    public const float Seconds = 0.3f;

    protected StandardSnapPlacementModelParams Target => (StandardSnapPlacementModelParams)m_Parameters!;

    private string Session => "Snap_" + this.HashKey();

    private string FrameKey => "snap_" + this.HashKey();

    public override void Construct()
    {
        m_Parent.LockBySession(Session);
        GetTransform().SetParent(Target.Parent);
        KeepDepth();
        // A ride takes off at once, and often into another depth.
        var slide = FreshTween().LocalPosition(Target.LocalPosition, Seconds).UpdateMethod(KeepDepth);
        TweenPose(slide, Target.LocalRotation, Target.LocalScale);
        FrameManager.Instance.Register(FrameKey);
    }

    /// <summary>Never throws, so that the fast snap of a half-built object cannot break a load.</summary>
    public override void InstantFinalization() => AdvancedBehaviour_Old.StaticSafeRun(FinishAtOnce);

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

    public void Finalization() => Settle(Session, Target.ActionFinished, PlacementStates.IdleAfterSnap);

    private void KeepDepth() =>
        GetTransform().LocalPosition = GetTransform().LocalPosition.WithZ(Target.LocalPosition.Z);

    protected void FinishAtOnce()
    {
        JumpToLocalPose(Target.LocalPosition, Target.LocalRotation, Target.LocalScale);
        Finalization();
    }
}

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
