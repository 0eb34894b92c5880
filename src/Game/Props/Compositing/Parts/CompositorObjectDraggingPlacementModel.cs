namespace Marrowvale.Game.Props;

/// <summary>A kit part on a finger: its slots light up, and the station shows its type.</summary>
public class CompositorObjectDraggingPlacementModel : StandardDraggingPlacementModel
{
    protected CompositorObjectBehaviourModel Part => (CompositorObjectBehaviourModel)m_Parent;

    public override void Construct()
    {
        InputProcess.Instance.ForceAllUpSoft();

        // What another finger has just been made to let go of may have pushed this part out of its slot.
        if (m_Destructed)
        {
            return;
        }
        var station = Part.GetCompositor();
        station?.GetComposition()?.Register(Part);
        Run<CompositorSnapper>(snapper => snapper.SetAvailable(true));
        base.Construct();
        Part.Animate(lively: false);
        Part.SetBehaviourState(CompositorObjectBehaviourModelState.Drag);
        station?.SetActiveType(Part.Get<CompositorObjectTypeBase>()?.GetObjectTypeInt() ?? 0);
    }

    public override void InstantFinalization()
    {
        base.InstantFinalization();
        Run<ObjectBase>(saved => saved.DestroyNow());
        SceneObjectHelper.SafeDestroyObject(GetTransform());
    }

    public override void Destruct()
    {
        Part.GetCompositor()?.GetComposition().OrNull()?.Unregister(Part);
        Run<CompositorSnapper>(snapper => snapper.SetAvailable(false));
        base.Destruct();
    }

    public override void MoveCamera(Vec3 worldPos) { }
}
