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

    protected StandardMoveShrinkDestroyPlacementModelParams Target =>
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
