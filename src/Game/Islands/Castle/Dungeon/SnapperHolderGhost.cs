namespace Marrowvale.Game.Islands.Castle;

/// <summary>A holder whose guest pops up and sinks deep in turn, and can be grabbed only while it is up.</summary>
public class SnapperHolderGhost : SnapperHolder
{
    private const float TopPhase = 4.712389f;
    private const float MiddleDepth = 1.5f;
    private const float LowestInReach = 0.4f;

    /// <summary>The smaller, the longer it lingers at both ends.</summary>
    public float m_Pow = 0.2f;

    /// <summary>In radians a second.</summary>
    public float m_Speed = 1;
    public Node? m_GhostParent;
    public Node? m_MidAnimationPosition;

    private readonly HashSet<Node> m_Snapped = [];
    private float m_Time;
    private bool m_Update;
    private bool m_Colliders;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Update = true;
        m_Time = TopPhase;
        m_Colliders = true;
        Switch(snapper.Node, on: false, body => !TakesTouches(body));
        m_Snapped.Add(snapper.Node);
    }

    public override void Release(Snapper snapper)
    {
        m_Update = false;
        Switch(snapper.Node, on: true, _ => true);
        m_Snapped.Remove(snapper.Node);
        base.Release(snapper);
    }

    public override void ResetState()
    {
        base.ResetState();
        SwitchGuests(on: true, _ => true);
        m_Snapped.Clear();
    }

    public override void OnFrame()
    {
        if (!m_Update)
        {
            return;
        }

        m_Time = (m_Time + m_Speed * Clock.Delta) % MathF.Tau;
        var sine = MathF.Sin(m_Time);
        var sunk = MathF.CopySign(MathF.Pow(MathF.Abs(sine), m_Pow), sine);
        Node.LocalPosition = new(0, -(sunk + MiddleDepth), 0);

        var inReach = sunk < LowestInReach;
        if (inReach != m_Colliders)
        {
            m_Colliders = inReach;
            SwitchGuests(inReach, TakesTouches);
        }
    }

    private static bool TakesTouches(PhysicsBody body) => body.GetBodyType() == PhysicsBodyType.Click;

    private void SwitchGuests(bool on, Func<PhysicsBody, bool> which)
    {
        foreach (var guest in m_Snapped.Where(guest => guest != null))
        {
            Switch(guest, on, which);
        }
    }

    private void Switch(Node guest, bool on, Func<PhysicsBody, bool> which)
    {
        foreach (var body in guest.GetAllBelow<PhysicsBody>(includeInactive: true).Where(which))
        {
            body.EnableBy(on, this.HashKey());
        }
    }
}
