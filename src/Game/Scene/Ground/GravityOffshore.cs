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
