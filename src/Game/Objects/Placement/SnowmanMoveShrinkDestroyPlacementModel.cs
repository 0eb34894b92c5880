/*
 * Melts an object with a delayed tween that turns and scales it, then destroys it. Construct
 * switches off the bodies below the node and starts the tween, whose callbacks are OnStart, which
 * hangs the node under Parent, and AllTweensFinished. Both the finished tween and
 * InstantFinalization destroy the node, but only the path through Finalization calls
 * ActionEndDelegate.
 */
namespace Marrowvale.Game.Objects;

/// <summary>Where, into what shape and how slowly a snowman melts.</summary>
public class SnowmanMoveShrinkDestroyPlacementModelParams(
    Node? parent,
    Vec3 positionOffset,
    Vec3 rotation,
    Vec3 scale,
    ActionDelegate? actionEnd,
    float duration,
    float delay
) : PlacementModelBaseParams
{
    public Node? Parent = parent;
    public ActionDelegate? ActionEndDelegate = actionEnd;
    public Vec3 m_PositionOffset = positionOffset;
    public Vec3 m_Rotation = rotation;
    public Vec3 m_Scale = scale;
    public float m_Delay = delay;
    public float m_Duration = duration;
}

/// <summary>A snowman in hot water: nothing can touch it any more, and it sags where it stands until it is gone.</summary>
public class SnowmanMoveShrinkDestroyPlacementModel : StandardMoveShrinkDestroyPlacementModel
{
    private SnowmanMoveShrinkDestroyPlacementModelParams Melt =>
        (SnowmanMoveShrinkDestroyPlacementModelParams)m_Parameters!;

    public override void Construct()
    {
        this.EnableBodiesBelow(GetTransform(), false);
        // The offset takes over the node's own local z, so (1, 2, 0) on a node at z 5 becomes (1,
        // 2, 5). This writes into the parameter object itself.
        Melt.m_PositionOffset = Melt.m_PositionOffset.WithZ(GetTransform().LocalPosition.Z);
        FreshTween()
            .LocalRotation(Melt.m_Rotation, Melt.m_Duration)
            .LocalScale(Melt.m_Scale, Melt.m_Duration, fastFlips: true)
            .Delay(Melt.m_Delay)
            .StartMethod(OnStart)
            .FinishMethod(AllTweensFinished)
            .Go();
    }

    public override void AllTweensFinished()
    {
        Finalization();
        // The tween turns and scales but has no position part, so the offset is applied here in
        // one step.
        GetTransform().LocalPosition = Melt.m_PositionOffset;
    }

    public override void InstantFinalization() => SceneObjectHelper.SafeDestroyObject(GetTransform());

    public override void Finalization()
    {
        Melt.ActionEndDelegate?.Invoke();
        SceneObjectHelper.SafeDestroyObject(GetTransform());
    }

    public void OnStart() => GetTransform().SetParent(Melt.Parent.OrNull());
}
