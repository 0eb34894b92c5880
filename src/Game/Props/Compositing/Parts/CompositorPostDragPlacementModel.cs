namespace Marrowvale.Game.Props;

/// <summary>A kit part that no slot took: it sinks, shrinks to nothing and is gone.</summary>
public class CompositorPostDragPlacementModel : StandardStandardPostDragPlacementModel
{
    private const float ShrinkSeconds = 1;
    private const float TurnSeconds = 0.15f;
    private const float SinkSpeed = 5;

    protected Vec3 m_Rotation = Vec3.Zero;
    protected bool m_Locked;

    public override void Construct()
    {
        GetTransform().SetParent(DestinationManager.Instance.m_GameWorldTransform);
        FreshTween()
            .LocalScale(Vec3.Zero, ShrinkSeconds)
            .LocalRotation(m_Rotation, TurnSeconds)
            .FinishMethod(Finalization)
            .Go();
        SetProcessing(true);
    }

    public override void InstantFinalization() => Finalization();

    /// <summary>Slots bid for the part in the frame of its release, so it is locked only afterwards.</summary>
    public override void FixedUpdate()
    {
        if (m_Parent.GetCurModel() == this && !m_Locked)
        {
            Lock();
        }
    }

    public override void Update() => GetTransform().Position += Vec3.Down * (SinkSpeed * Clock.Delta);

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    public virtual void Lock()
    {
        m_Parent.LockBySession($"Gravity_{this}_{this.HashKey()}");
        m_Locked = true;
    }

    public virtual void Finalization() => SceneObjectHelper.SafeDestroyObject(GetTransform());
}
