using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A glowing key of a puzzle panel, which keeps one attraction open for as long as it is lit.</summary>
public class EnigmaButton : DoorsWithAnimation
{
    private const float SparkleLead = 5;

    public MeshView m_Glow = null!;
    public SpriteView m_Highlight = null!;
    public ParticleEmitter m_Particles = null!;
    public EnigmaButtonActionWait? m_ActionWait;
    public EnigmaButtonsManager m_Parent = null!;
    public float m_NotePitch = 1;

    /// <summary>What the child has asked for; the attraction follows as soon as it can.</summary>
    public bool m_LastOn;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        Node.PlaySound(RovidavSounds.EnigmaKeyNote, 0, new AudioPitch(m_NotePitch));
        Ask(!m_LastOn);
        if (m_LastOn)
        {
            m_Parent.CloseOtherButtons(this);
        }
    }

    public override void OnPhysicsStep()
    {
        if (m_LastOn == m_On || m_ActionWait == null || m_ActionWait.IsBusy())
        {
            return;
        }

        if (m_On)
        {
            m_ActionWait.StartClose();
            StartClose();
        }
        else
        {
            SetOn(true, silent: false);
            m_ActionWait.StartOpen();
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_ActionWait?.PostLoad(m_On);
        Visualization(m_LastOn = m_On);
    }

    public override void RefreshColliders()
    {
        base.RefreshColliders();
        if (m_On)
        {
            m_ActionWait?.FinishOpen();
        }
    }

    /// <summary>The attraction is about to shut.</summary>
    public virtual void StartClose() { }

    public void TurnOff()
    {
        if (m_LastOn)
        {
            Ask(false);
        }
    }

    public void PassOnOff() => SetOn(!m_On, silent: false);

    public void Visualization(bool on)
    {
        m_Highlight.Node.SetActive(on);
        m_Glow.Node.SetActive(on);
        m_Particles.Play();
        Misc.EnableEmission(m_Particles, on);
        m_Particles.Advance(SparkleLead);
        m_Particles.Play();
    }

    private void Ask(bool on)
    {
        Visualization(m_LastOn = on);
        if (m_ActionWait == null)
        {
            PassOnOff();
        }
    }
}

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

/// <summary>A puzzle panel: like a radio's buttons, only one of its keys stays down.</summary>
public class EnigmaButtonsManager : Component
{
    public EnigmaButton[] m_Buttons = [];

    public void CloseOtherButtons(EnigmaButton pressedButton)
    {
        foreach (var button in m_Buttons.Where(button => button != pressedButton))
        {
            button.TurnOff();
        }
    }
}
