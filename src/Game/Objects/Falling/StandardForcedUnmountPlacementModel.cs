namespace Marrowvale.Game.Objects;

/// <summary>Where a thing was held before it was knocked off.</summary>
public class StandardForcedUnmountPlacementModelParams(Vec3 position) : PlacementModelBaseParams
{
    public Vec3 Position = position;
}

/// <summary>The fall of a thing pulled off a character or a holder: it lands below the given place, not below itself.</summary>
public class StandardForcedUnmountPlacementModel : StandardGravityPlacementModel
{
    public override void Construct()
    {
        var node = GetTransform();
        var start = node.Position;
        var heldAt = (m_Parameters as StandardForcedUnmountPlacementModelParams)?.Position ?? start;
        OwnGamePosition = node.Position = heldAt;
        base.Construct();

        node.Position = start;
        OwnGamePosition = start.WithZ(heldAt.Z);
        TweenAdaptive.Begin(node).Position(m_Position, FallTimeFrom(start), OwnDepth);
        m_Parent.LockBySession(FallSession);
    }
}
