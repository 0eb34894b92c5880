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
