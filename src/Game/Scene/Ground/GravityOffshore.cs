namespace Marrowvale.Game.Scene;

/// <summary>On water or void: sends what would land here to the nearest ground to the left, to the right or above.</summary>
public class GravityOffshore : Component
{
    public bool m_MoveLeviathan;
    public bool m_Left = true;
    public bool m_Right = true;
    public bool m_Up = true;

    public virtual bool GetOffshorePosition(
        Vec2 fixedPoint,
        Vec2 unfixedPoint,
        out Vec2 position,
        out Collider? collider
    ) =>
        GetOffshorePosition_Internal(fixedPoint, out position, out collider)
        || GetOffshorePosition_Internal(unfixedPoint, out position, out collider);

    public virtual bool GetOffshorePosition_Internal(Vec2 point, out Vec2 position, out Collider? collider)
    {
        (bool Allowed, Vec2 Direction)[] ways = [(m_Left, Vec2.Left), (m_Right, Vec2.Right), (m_Up, Vec2.Up)];
        var hits = ways.Where(way => way.Allowed)
            .Select(way =>
                ColliderQuery.Cast(point, way.Direction, GravityManager.SearchLength, GroundLayers.GroundMask)
            );
        var nearest = GravityManager.GetMinimumDistanceRay([.. hits.OfType<ColliderHit>()]);
        position = nearest?.Point ?? point;
        collider = nearest?.Collider;
        return nearest is not null;
    }
}

/// <summary>On a sloping ground: a falling thing may sink in by some steps instead of being pushed sideways.</summary>
public class GravityBetterFallPosition : Component
{
    public int Count;
    public float Step;
    public bool UseOnlyThisCollider;
}

/// <summary>Water that washes things up anywhere along one stretch of shore.</summary>
public class GravityOffshoreToRandomLine : GravityOffshore
{
    public Collider m_DestinationCollider = null!;
    public PhysicsCapsule m_Capsule = null!;

    public override bool GetOffshorePosition(
        Vec2 fixedPoint,
        Vec2 unfixedPoint,
        out Vec2 position,
        out Collider? collider
    )
    {
        position = m_Capsule.GetRandomPoint();
        collider = m_DestinationCollider;
        return true;
    }
}

/// <summary>On a ground, such as a deck or a shelf: what lands here gets its own parent instead of the floor's.</summary>
public class GravityParentRedirect : Component
{
    public Node m_RedirectTransform = null!;
    public ObjectBottomType m_BottomType = ObjectBottomType.Body;
}

/// <summary>On a reserve zone: a thing let go inside it starts its fall at the first listed ground above or below.</summary>
public class GravityUpReserve : Component
{
    public List<Collider> Tolerance = [];
    public bool Up = true;
}
