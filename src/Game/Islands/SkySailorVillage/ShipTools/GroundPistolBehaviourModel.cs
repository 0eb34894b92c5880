namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The states of the pistol on its hose: it is dragged within reach, falls, and stays where it lands.</summary>
/// <remarks>Its dynamic position puts it in order; its static position only keeps the place of rest.</remarks>
public class GroundPistolBehaviourModel : VerletDynamicBehaviourModel
{
    public const string Idle = "Idle";

    public float m_LeftDistance;

    /// <summary>Where the pistol is, seen from the finger.</summary>
    public Vec2 m_PickOffset;

    public override void Init()
    {
        base.Init();
        Add(PlacementStates.InputDown, typeof(PistolDragPlacementModel), Hose());
        Add(PlacementStates.PostDrag, typeof(PistolPostDragPlacementModel), Hose());
        Add(Idle, typeof(PistolIdlePlacementModel));

        // Left in the order, it would pull the pistol back to where it first lay.
        Run<StaticPosition>(rest =>
        {
            rest.MakeReady();
            rest.UnregisterFromOrdering();
        });
    }

    /// <summary>Where it lies from the start it has a depth, too, or it would be behind whoever stands beyond it.</summary>
    public override void PostLoad()
    {
        base.PostLoad();
        if (GetCurModel() is null)
        {
            CreatePlacementModel(Idle);
        }
    }

    /// <summary>Unlike other fixed props it is saved, or it would be back at the hose's end next time.</summary>
    public override StateMicroSaveData? GetState() =>
        GetCurModel() is PistolIdlePlacementModel rest
            ? new BehaviourModelBaseMicroSaveData { Model = Idle, ModelParameters = rest.GetState() }
            : null;

    public override void ApplyState(StateMicroSaveData data)
    {
        OnFirstFrame();
        base.ApplyState(data);
    }

    public Vec2 GetPickOffset() => m_PickOffset;

    private PistolDraggingPlacementModelParams Hose() =>
        new(m_Origin, m_LeftDistance, m_Distance, m_ControllerTransforms);
}
