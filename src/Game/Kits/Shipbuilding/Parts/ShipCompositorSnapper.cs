namespace Marrowvale.Game.Kits;

/// <summary>A ship's part, whose layers go behind and before the whole ship.</summary>
public class ShipCompositorSnapper : LayeredCompositorSnapper
{
    protected override (Node Back, Node Front)? RootsOf(ObjectBase carrier) =>
        carrier.Get<ShipCompositorRooting>() is { } ship ? (ship.BackRoot, ship.FrontRoot) : null;
}

/// <summary>A balloon, whose wires run from its marks "S1"... by way of its marks "W1"... to the hull's of that name.</summary>
public class ShipCompositionBalloonSnapper : ShipCompositorSnapper
{
    private const int MostWires = 10;
    private const int Capacity = 15;

    private readonly Node?[] m_SMy = new Node?[Capacity];
    private readonly Node?[] m_WMy = new Node?[Capacity];
    private readonly Node?[] m_WTarget = new Node?[Capacity];
    private bool m_Wired;

    private IEnumerable<int> Wires => Enumerable.Range(1, MostWires).Where(n => m_SMy[n] != null);

    public override void Init()
    {
        base.Init();
        for (var n = 1; n <= MostWires; n++)
        {
            if (FindInObjectScope($"S{n}") is { } start && FindInObjectScope($"W{n}") is { } end)
            {
                (m_SMy[n], m_WMy[n]) = (start, end);
            }
        }

        UnWire();
    }

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        // A loaded balloon may be in its slot before it has looked for its wires.
        OnFirstFrame();
        base.OnSnappedSilent(snapperHolder);
        Wire(snapperHolder);
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        UnWire();
    }

    public virtual void Wire(SnapperHolder holder)
    {
        var hull = holder.GetParentObject()?.Node;
        var ship = hull?.Parent is { } slot ? StaticGetParentObject(slot) : null;
        foreach (var n in Wires)
        {
            ShowWire(m_SMy[n]!, m_WMy[n]!, true);
            var name = $"W{n}";
            m_WTarget[n] = (hull == null ? null : FindInObjectScope(hull, name)) ?? ship?.FindInObjectScope(name);
        }

        m_Wired = true;
    }

    public virtual void UnWire()
    {
        foreach (var n in Wires)
        {
            ShowWire(m_SMy[n]!, m_WMy[n]!, false);
        }

        m_Wired = false;
    }

    public override void OnLateFrame()
    {
        for (var n = 1; m_Wired && n <= MostWires; n++)
        {
            if (m_SMy[n] is { } start && m_WTarget[n].OrNull() is { } anchor)
            {
                m_WMy[n]!.Position = anchor.Position;
                start.Position = StartOver(start.Position, anchor.Position);
            }
        }
    }

    protected virtual void ShowWire(Node start, Node end, bool shown)
    {
        start.SetActive(shown);
        end.SetActive(shown);
    }

    /// <summary>Where a wire leaves the balloon, given where it is tied.</summary>
    protected virtual Vec3 StartOver(Vec3 start, Vec3 anchor) => start.WithZ(anchor.Z);
}

/// <summary>A long balloon, whose wires hang straight down onto the hull and are drawn in when it is taken off.</summary>
public class ShipCompositionBalloonAdvancedSnapper : ShipCompositionBalloonSnapper
{
    protected override void ShowWire(Node start, Node end, bool shown)
    {
        if (!shown)
        {
            end.Position = start.Position;
        }
    }

    protected override Vec3 StartOver(Vec3 start, Vec3 anchor) => anchor.WithY(start.Y);
}
