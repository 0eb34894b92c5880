/*
 * Sets a released object drifting by adding a RandomZigZagEntity to its node. Construct takes the
 * values from ZigZagPlacementParams, or the defaults when m_Parameters is null or of another type,
 * and bounds the drift with the given area or a new one. Destruct removes both mover and area.
 */
namespace Marrowvale.Game.Props;

/// <summary>A released cloud, drifting about the place where it was let go.</summary>
public class StandardZigZagPlacementModel : StandardStaticPlacementModelBase
{
    private const float AreaRadius = 0.4f;

    private RandomZigZagEntity? _mover;

    public override void Construct()
    {
        var drift = m_Parameters as ZigZagPlacementParams ?? new();
        var area = drift.m_Area ?? AreaAroundObject();
        _mover = GetTransform().Add<RandomZigZagEntity>();
        _mover.m_Speed = drift.m_Speed;
        _mover.m_InertionV = drift.m_InertionV;
        _mover.m_InertionNormalization = drift.m_InertionNormalization;
        _mover.m_IterationsChangeTime = drift.m_IterationsChangeTime;
        _mover.SetBody(area);
        _mover.m_Pow = drift.m_Pow;
        _mover.m_SpeedDistance = drift.m_SpeedDistance;
        _mover.m_SpeedDistanceLimitation = drift.m_SpeedDistanceLimitation;
    }

    public override void Destruct()
    {
        base.Destruct();
        if (_mover != null)
        {
            // It would otherwise place the cloud once more before the frame ends.
            _mover.Enabled = false;
            // Also destroys an area that came in through m_Area, so such an area must not be
            // shared with anything that outlives this model.
            _mover.GetBody().OrNull()?.Node.Destroy();
            _mover.Destroy();
        }
    }

    private PhysicsCapsule AreaAroundObject()
    {
        var node = GetTransform();
        var floor = CameraControll.Instance.Floorer.GetCurrentFloorRect();
        // Moves the object itself, not just the area: with a floor from Y 0 to 8, a cloud released
        // at 9 is put at 8.
        node.Position = node.Position.WithY(Maths.Clamp(node.Position.Y, floor.Min.Y, floor.Max.Y));
        return AreaAround(node.Position);
    }

    public static PhysicsCapsule AreaAround(Vec3 place) =>
        new Node("ZigZagArea") { Position = place }.Add(() =>
            new PhysicsCapsule { m_Radius = AreaRadius, m_BodyType = PhysicsBodyType.Undefined }
        );
}
