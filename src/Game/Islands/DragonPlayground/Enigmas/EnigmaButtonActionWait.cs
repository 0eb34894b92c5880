namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Lets an attraction finish opening or shutting before its key is heeded again, and keeps fingers off meanwhile.</summary>
public class EnigmaButtonActionWait : AdvancedBehaviour_Old
{
    public float m_BusyTimeDefaultOn = 1.5f;
    public float m_BusyTimeDefaultOff = 1.5f;

    /// <summary>How long the attraction has to withdraw before its door shuts.</summary>
    public float m_WaitTimeTilAnimation = 0.5f;

    /// <summary>The attraction's touchable parts.</summary>
    public Node[] m_PhysicsTransforms = [];

    protected bool m_AnimationWaiting;
    protected float m_BusyTime;

    public override void OnDeactivate() => Finalized();

    public virtual bool IsBusy() => m_AnimationWaiting || Clock.Time < m_BusyTime;

    /// <summary>The wait is over, and the door shuts.</summary>
    public virtual void Finalized()
    {
        if (!m_AnimationWaiting)
        {
            return;
        }

        Run<EnigmaButton>(button => button.SetOn(false, silent: false));
        m_AnimationWaiting = false;
        EnablePhysics(false);
    }

    public virtual void PostLoad(bool e) => EnablePhysics(e);

    public virtual void StartOpen() => m_BusyTime = Clock.Time + m_BusyTimeDefaultOn;

    public virtual void StartClose()
    {
        m_AnimationWaiting = true;
        m_BusyTime = Clock.Time + m_BusyTimeDefaultOff;
        EnablePhysics(false);
        CallLater(nameof(Finalized), m_WaitTimeTilAnimation);
    }

    public void FinishOpen() => EnablePhysics(true);

    public void EnablePhysics(bool e)
    {
        foreach (var part in m_PhysicsTransforms)
        {
            // Let go first: what falls out of the attraction must not take a dead body with it.
            InputProcess.Instance.OrNull()?.ForcedUpSoft(part);
            this.EnableBodiesBelow(part, e);
        }
    }
}
