namespace Marrowvale.Game.Objects;

/// <summary>Where a thing that is used up disappears to.</summary>
public class StandardMoveShrinkDestroyPlacementModelParams(
    Node? parent,
    Vec3 position,
    Vec3 rotation,
    float scale,
    ActionDelegate? actionEnd = null,
    float delay = 0
) : PlacementModelBaseParams
{
    public Node? Parent = parent;
    public ActionDelegate? ActionEndDelegate = actionEnd;

    /// <summary>Local to the new parent.</summary>
    public Vec3 m_Position = position;
    public Vec3 m_Rotation = rotation;
    public Vec3 m_Scale = Vec3.One * scale;
    public float m_Delay = delay;
}

/// <summary>The end of a thing that is eaten, binned or used up: it shrinks into what took it and is gone.</summary>
public class StandardMoveShrinkDestroyPlacementModel : StandardDynamicPlacementModel
{
    private const float Seconds = 0.3f;

    private StandardMoveShrinkDestroyPlacementModelParams Target =>
        (StandardMoveShrinkDestroyPlacementModelParams)m_Parameters!;

    public override void Construct()
    {
        // A giant's mouth would multiply the depth, and carry the food behind the camera.
        var stretch = MathF.Max(1, Target.Parent.OrNull()?.WorldScale.Z ?? 1);
        Target.m_Position = Target.m_Position.WithZ(GetTransform().LocalPosition.Z / stretch);
        FreshTween()
            .LocalPosition(Target.m_Position, Seconds)
            .LocalRotation(Target.m_Rotation, Seconds)
            .LocalScale(Target.m_Scale, Seconds, fastFlips: true)
            .Delay(Target.m_Delay)
            .StartMethod(SetParent)
            .FinishMethod(AllTweensFinished)
            .Go();
    }

    public override void AllTweensFinished()
    {
        Finalization();
        GetTransform().LocalPosition = Target.m_Position;
    }

    public override void InstantFinalization() => Finalization();

    public virtual void Finalization()
    {
        // A locked model stays current while its object waits for the end of the frame; the callback counts once.
        (var end, Target.ActionEndDelegate) = (Target.ActionEndDelegate, null);
        end?.Invoke();
        SceneObjectHelper.SafeDestroyObject(GetTransform());
    }

    public void SetParent() => GetTransform().SetParent(Target.Parent.OrNull());
}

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
