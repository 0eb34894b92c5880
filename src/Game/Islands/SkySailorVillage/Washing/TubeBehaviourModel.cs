namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The states of a hose's end: it is dragged within a circle, and goes back to its hook when let go.</summary>
public class TubeBehaviourModel : VerletDynamicBehaviourModel
{
    public override void Init()
    {
        base.Init();
        Add(
            PlacementStates.InputDown,
            typeof(TubeDragPlacementModel),
            new VerletDraggingPlacementModelParams(m_Origin, m_Distance, m_ControllerTransforms)
        );
        Add(PlacementStates.PostDrag, typeof(TubeBackPlacementModel));
    }
}

/// <summary>A hose's end on a finger, in front of everything and no further out than the hose is long.</summary>
public class TubeDragPlacementModel : VerletDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();

        // The hose's end may have been caught on its way home.
        StopOwnTween();
        m_DragParent = CreateDragParent("Verlet" + this.HashKey());
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant) =>
        JumpWithinReach(mousePosition.XY - m_StartDragPosition + m_StartDragObjectPosition);
}

/// <summary>A hose's end that goes back to its hook, and rests there.</summary>
public class TubeBackPlacementModel : PlacementModelBase
{
    private const float UnitsPerSecond = 7;

    public override void Construct()
    {
        base.Construct();
        var node = GetTransform();
        TweenAdaptive
            .Begin(node)
            .Stop()
            .LocalPosition(Vec3.Zero, node.LocalPosition.XY.Length / UnitsPerSecond)
            .FinishMethod(() => RunChilds<PhysicsBody>(body => body.Refresh()))
            .Go();
    }
}
