namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A door, lid or curtain that a clip opens and shuts at a touch. On is open.</summary>
public class DoorsWithAnimation : Simple2StateObjectWithActionDown
{
    public PhysicsBody? m_ColliderClosed;
    public PhysicsBody? m_ColliderOpened;
    public PhysicsBody? m_ColliderOpened2;
    public SoundType m_OpenSound;
    public SoundType m_CloseSound;
    public HideCandidates? m_HiddenObjects;
    public bool m_RightDoor;
    public DoubleDoors? m_DoubleDoors;
    public OptiTwoStateAnimation m_Animation = null!;
    public float m_SoundDelay;

    public override void Init()
    {
        base.Init();
        m_Animation.SetAnimationEndMethod(RefreshColliders);
    }

    public override void ApplyState(StateMicroSaveData data) => m_On = (data as BoolMicroSaveData)?.ValueB ?? m_On;

    public override void PostLoad()
    {
        base.PostLoad();
        SetOn(m_On, silent: true);
    }

    public override void SetOn(bool on, bool silent)
    {
        m_On = on;
        m_Animation.Play(on, fast: silent);
        if (silent)
        {
            ShowHiddenObjects();
            RefreshColliders();
        }
        else
        {
            m_HiddenObjects?.SetState(HideState.NoPhysics);
            EnableBodies(opened: false, closed: false);
            Node.PlaySound(on ? m_OpenSound : m_CloseSound, m_SoundDelay);
        }

        // What is behind shows as soon as the door starts to open, and until it has shut.
        if (on)
        {
            m_DoubleDoors?.SetOpenedDoors(m_RightDoor, true);
        }
    }

    /// <summary>The clip has reached one of its ends.</summary>
    public virtual void RefreshColliders(bool direction) => RefreshColliders();

    public virtual void RefreshColliders()
    {
        ShowHiddenObjects();
        EnableBodies(opened: m_On, closed: !m_On);
        m_DoubleDoors?.SetOpenedDoors(m_RightDoor, m_On);
    }

    private void ShowHiddenObjects() => m_HiddenObjects?.SetState(m_On ? HideState.Normal : HideState.NoVisual);

    private void EnableBodies(bool opened, bool closed)
    {
        m_ColliderOpened?.EnableBy(opened, this.HashKey());
        m_ColliderOpened2?.EnableBy(opened, this.HashKey());
        m_ColliderClosed?.EnableBy(closed, this.HashKey());
    }
}
