/*
 * Switches a cloud between two states, dragged under the finger and drifting after release. The
 * drifting state adds a RandomZigZagEntity to the cloud, copies the values of
 * ZigZagPlacementParams into it and gives it a capsule as its area, either the caller's or a new
 * one round the cloud. Leaving the state removes the mover and its capsule again.
 */
namespace Marrowvale.Game.Props;

/// <summary>The states of a cloud, which is either held or drifting.</summary>
public class CloudBehaviourModel : BehaviourModelBase
{
    public CloudBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(StandardDraggingPlacementModel));
        Add(PlacementStates.PostDrag, typeof(StandardZigZagPlacementModel));
    }
}

/// <summary>A released cloud, drifting about the place where it was let go.</summary>
public class StandardZigZagPlacementModel : StandardStaticPlacementModelBase
{
    private const float AreaRadius = 0.4f;

    private RandomZigZagEntity? _mover;

    public override void Construct()
    {
        // Missing parameters, or ones of another type, fall back to the default values.
        var drift = m_Parameters as ZigZagPlacementParams ?? new();
        // AreaAroundObject runs only when no area is given, so a cloud that comes with one keeps
        // its height.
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
            // The capsule's node goes too, even when it came in through m_Area, so a capsule
            // handed over must not be needed after this state ends.
            _mover.GetBody().OrNull()?.Node.Destroy();
            _mover.Destroy();
        }
    }

    private PhysicsCapsule AreaAroundObject()
    {
        var node = GetTransform();
        var floor = CameraControll.Instance.Floorer.GetCurrentFloorRect();
        // The cloud itself moves before the capsule is placed, so both share one centre: on a
        // floor from 0 to 10, a cloud let go at a height of 12 drops to 10.
        node.Position = node.Position.WithY(Maths.Clamp(node.Position.Y, floor.Min.Y, floor.Max.Y));
        return AreaAround(node.Position);
    }

    public static PhysicsCapsule AreaAround(Vec3 place) =>
        new Node("ZigZagArea") { Position = place }.Add(() =>
            new PhysicsCapsule { m_Radius = AreaRadius, m_BodyType = PhysicsBodyType.Undefined }
        );
}

/// <summary>How a released thing drifts about; see <see cref="RandomZigZagEntity"/> for the values.</summary>
public class ZigZagPlacementParams() : PlacementModelBaseParams
{
    public float m_Speed = 0.004f;
    public float m_InertionV = 0.15f;
    public float m_InertionNormalization = 0.03f;
    public int m_IterationsChangeTime = 50;
    public PhysicsCapsule? m_Area;
    public float m_Pow = 1;
    public float m_SpeedDistance;
    public float m_SpeedDistanceLimitation;

    /// <param name="iterations">Has no effect.</param>
    /// <param name="checkDistance">Whether it hurries towards a target that is far away.</param>
    public ZigZagPlacementParams(
        int iterations,
        float speed,
        float inertion,
        float normalization,
        int changeTime,
        PhysicsCapsule area,
        float pow,
        bool checkDistance
    )
        : this()
    {
        m_Speed = speed;
        m_InertionV = inertion;
        m_InertionNormalization = normalization;
        m_IterationsChangeTime = changeTime;
        m_Area = area;
        m_Pow = pow;
        // Without it both distances keep their initial 0.
        if (checkDistance)
        {
            m_SpeedDistance = RandomZigZagEntity.UsualSpeedDistance;
            m_SpeedDistanceLimitation = RandomZigZagEntity.UsualSpeedDistanceLimitation;
        }
    }
}
