namespace Marrowvale.Game.Objects;

/// <summary>The depth of a fixed prop that movable things can stand in front of and behind.</summary>
public class StaticPosition : PositionBase
{
    private Vec3 m_LocalPosition;
    private bool m_Ready;

    public override void Init()
    {
        base.Init();
        MakeReady();
    }

    /// <summary>A prop keeps its place in the order for life.</summary>
    public override void ResetState() { }

    public void MakeReady()
    {
        if (m_Ready)
        {
            return;
        }

        m_Ready = true;
        m_LocalPosition = Node.LocalPosition;
        RegisterToOrdering(false);
    }

    /// <summary>Follows a parent that has moved.</summary>
    public void RefreshByLocalPosition()
    {
        MakeReady();
        Node.LocalPosition = m_LocalPosition;
        SetGamePosition(Node.Position);
    }

    /// <summary>Takes the depth of the ground under the prop, if there is any.</summary>
    public void UsePosition()
    {
        if (GroundDepth() is { } z)
        {
            SetGamePosition(Node.Position.WithZ(z));
        }
    }

    /// <summary>Authoring: stands the node at the depth of the ground under it.</summary>
    public void FindPositionByGravity()
    {
        if (GroundDepth() is { } z)
        {
            Log.Debug(FormattableString.Invariant($"{Node.Position.XY} {z}"));
            Node.Position = Node.Position.WithZ(z);
        }
    }

    private float? GroundDepth()
    {
        var point = Node.Position.XY;
        if (ColliderQuery.At(point, GroundLayers.GroundMask) is not { } ground)
        {
            return null;
        }

        var landing = new GravityManager.GravityResult { Collider = ground, Position2d = point };
        GravityManager.CalcZet(landing);
        return landing.Zet;
    }
}
