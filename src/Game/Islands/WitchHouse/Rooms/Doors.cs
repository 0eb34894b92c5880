/*
 * SetOn stores the new state, then either places the door at once or lets Swing turn it over half
 * a second. Both ways end in RefreshColliders, which reads m_On to settle the bodies, the hidden
 * objects and the double doors. While the door swings, neither of its two bodies is enabled under
 * its key.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A door that swings about its upright edge at a touch. On is open.</summary>
public class Doors : Simple2StateObjectWithActionDown
{
    private const float SwingSeconds = 0.5f;

    public PhysicsBody m_ColliderClosed = null!;
    public PhysicsBody m_ColliderOpened = null!;
    public float m_TargetAngle;
    public float m_InitAngle;
    public SoundType m_OpenSound;
    public SoundType m_CloseSound;
    public HideCandidates? m_HiddenObjects;
    public bool m_RightDoor;
    public DoubleDoors? m_DoubleDoors;

    /// <summary>
    /// Only stores the flag, and keeps the old one if the data is of another kind; PostLoad then
    /// poses the door.
    /// </summary>
    public override void ApplyState(StateMicroSaveData data) => m_On = (data as BoolMicroSaveData)?.ValueB ?? m_On;

    public override void PostLoad()
    {
        base.PostLoad();
        SetOn(m_On, silent: true);
    }

    public override void SetOn(bool on, bool silent)
    {
        m_On = on;
        if (silent)
        {
            Node.LocalAngles = AnglesWhen(on);
            RefreshColliders();
        }
        else
        {
            Swing(on);
        }

        // What is behind shows as soon as the door starts to open, and until it has shut.
        if (on)
        {
            m_DoubleDoors?.SetOpenedDoors(m_RightDoor, true);
        }
    }

    public virtual void RefreshColliders()
    {
        m_HiddenObjects?.SetState(m_On ? HideState.Normal : HideState.NoVisual);
        m_ColliderOpened.EnableBy(m_On, this.HashKey());
        m_ColliderClosed.EnableBy(!m_On, this.HashKey());
        m_DoubleDoors?.SetOpenedDoors(m_RightDoor, m_On);
    }

    private Vec3 AnglesWhen(bool open) => new(0, open ? m_TargetAngle : m_InitAngle, 0);

    private void Swing(bool open)
    {
        // Visible but without physics during the swing, until RefreshColliders sets the final
        // state.
        m_HiddenObjects?.SetState(HideState.NoPhysics);
        m_ColliderOpened.EnableBy(false, this.HashKey());
        m_ColliderClosed.EnableBy(false, this.HashKey());
        // With m_InitAngle 0 and m_TargetAngle 90, opening turns from 0 to 90 and closing from 90
        // to 0.
        TweenLocalRotation.Begin(Node, SwingSeconds, AnglesWhen(!open), AnglesWhen(open), RefreshColliders);
        Node.PlaySound(open ? m_OpenSound : m_CloseSound);
    }
}
