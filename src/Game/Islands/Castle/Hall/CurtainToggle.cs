namespace Marrowvale.Game.Islands.Castle;

/// <summary>A curtain that a touch draws aside; while it is open, only the gathered cloth is in the way.</summary>
public class CurtainToggle : Simple2StateObjectWithActionDown
{
    public const string OpenFlag = "Open";
    public const string FastOpenTrigger = "FastOpen";
    public const string FastCloseTrigger = "FastClose";

    private static readonly (Vec2 Offset, Vec2 Size) Gathered = (new(0.5f, 0), new(0.8f, 2.8f));
    private static readonly (Vec2 Offset, Vec2 Size) Spread = (new(1, 0), new(2, 2.8f));

    public StateAnimator m_Animator = null!;
    public Collider m_Collider = null!;

    public override void SetOn(bool on, bool silent)
    {
        m_On = on;
        if (m_Animator.IsRunning)
        {
            if (silent)
            {
                m_Animator.SetTrigger(on ? FastOpenTrigger : FastCloseTrigger);
            }

            m_Animator.SetBool(OpenFlag, on);
        }

        if (!silent)
        {
            Node.PlaySound(on ? CastleSounds.CurtainsOpen : CastleSounds.CurtainsClose);
        }

        ExchangeColliders(on, silent);
    }

    public virtual void ExchangeColliders(bool on, bool silent)
    {
        if (m_Collider is BoxCollider box)
        {
            (box.Offset, box.Size) = on ? Gathered : Spread;
            Run<PhysicsPolygon>(polygon => polygon.ConvertPolygon());
        }
    }
}

/// <summary>A curtain whose two shapes are drawn by hand.</summary>
public class CurtainToggleWithColliderExchange : CurtainToggle
{
    /// <summary>The shape of the gathered cloth, which is to say of the open curtain.</summary>
    public Collider m_ColliderClosed = null!;

    public override void ExchangeColliders(bool on, bool silent) =>
        Run<PhysicsPolygon>(polygon =>
        {
            polygon.SetCollider(on ? m_ColliderClosed : m_Collider);
            polygon.ConvertPolygon();
        });
}
