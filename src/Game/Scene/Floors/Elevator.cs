/*
 * Moves a platform to the height listed for a floor, either at once or as a ride with sound and
 * dust. ElevatorBase registers the object on Init and places it silently on activation; Elevator
 * overrides MoveToFloor to do the moving. Both ways go through MovePlatform, which updates what is
 * attached, and end in PositioningFinished, which refreshes the bodies and decisions on the
 * platform.
 */
namespace Marrowvale.Game.Scene;

/// <summary>A platform that follows the camera from floor to floor with whatever stands on it.</summary>
public class Elevator : ElevatorBase
{
    /// <summary>A height below this marks a floor that the elevator does not serve.</summary>
    public const float LowestServed = -500;

    private const float LoopVolume = 0.6f;
    private const float DustX = 6.2f;
    private const float DustZ = 15;
    private const float DustSeconds = 3;

    public List<float> m_ElevatorFloorPosition = [];
    public Node m_Transform = null!;
    public Node? m_ElevatorCollider;
    public SoundType m_LoopSound;
    public SoundType m_EndSound;
    public SoundType m_StartSound;
    public float m_MoveWait = 0.7f;
    public float m_MoveSpeed = 4;

    private AudioElement? m_Audio;
    /// <summary>
    /// The ride steps from this value, not from the node. MovePlatform alone writes it, so the
    /// silent placement on activation normally gives it its first value.
    /// </summary>
    private Vec3 m_Position;
    private Vec3 m_PositionTarget;

    public override void Init()
    {
        base.Init();
        m_Audio = m_Transform.PrepareLoop(m_LoopSound, new Volume(LoopVolume));
    }

    public override void MoveToFloor(int floor, bool silent)
    {
        // A repeated call for the same floor must not restart a ride. A silent call still goes
        // through, because OnActivate asks for the very floor that is already stored.
        var isOnItsWay = !silent && floor == m_Floor;
        if (isOnItsWay || m_ElevatorFloorPosition[floor] < LowestServed)
        {
            return;
        }
        // Ends a ride in progress, or two tweens would pull the platform towards the same target.
        // The new ride starts from wherever the old one stopped.
        StopAllRoutines();
        m_PositionTarget = m_Transform.LocalPosition.WithY(m_ElevatorFloorPosition[floor]);
        if (silent)
        {
            MovePlatform(m_PositionTarget);
            PositioningFinished(silent: true);
        }
        else
        {
            StartRoutine(Tween());
        }
        m_Floor = floor;
    }

    private IEnumerator Tween()
    {
        yield return Wait.Seconds(m_MoveWait);
        m_Audio?.Pause(false);
        while (true)
        {
            MovePlatform(Vec3.MoveTowards(m_Position, m_PositionTarget, m_MoveSpeed * Clock.Delta));
            // MoveTowards does not overshoot, so this holds in the frame of arrival. At the
            // default speed and wait, a climb of 2 units takes about 0.7 + 2 / 4 = 1.2 seconds.
            if (Vec3.Distance(m_Position, m_PositionTarget) < 0.0001f)
            {
                break;
            }
            yield return null;
        }
        PositioningFinished(silent: false);
    }

    private void MovePlatform(Vec3 to)
    {
        m_Transform.LocalPosition = m_Position = to;
        PositionChanged();
    }

    private void PositionChanged()
    {
        RunChilds<BehaviourModelBase>(MovingColliderRefresh.KeepResting);
        RunChilds<StaticPosition>(position => position.RefreshByLocalPosition());
    }

    private void PositioningFinished(bool silent)
    {
        // Needed on a silent placement too, since that may have cut off a ride whose loop was
        // still sounding.
        m_Audio?.Pause(true);
        if (!silent)
        {
            m_Transform.PlaySound(m_EndSound);
            // The dust falls from the ceiling of the floor the camera is on, which is not looked
            // up from m_Floor.
            var ceiling = CameraControll.Instance.Floorer.GetCurrentFloorRect().Top;
            ParticleManager.CreateEffect(ParticleType.RockShardsLine, new Vec3(DustX, ceiling, DustZ), DustSeconds);
        }
        StaticRunChilds<PhysicsBody>(m_Transform, body => body.Refresh());
        StaticRunChilds<BehaviourDecisionBase>(
            m_Transform,
            decisions => decisions.Get<InstrumentDecisionType>()?.RefreshIfItsOn()
        );
    }
}

/// <summary>Something that belongs to a floor and travels along when the child changes floors.</summary>
public class ElevatorBase : InteractableObject
{
    /// <summary>The floor it is at, or is travelling to.</summary>
    public int m_Floor;

    public override void Init()
    {
        base.Init();
        // Teardown removes the entry by the same hash key, and either step is skipped when there
        // is no registrator.
        RegisterManager.Find<ElevatorsRegistrator>()?.Register(this.HashKey(), this);
    }

    public override void OnActivate() => MoveToFloor(m_Floor, silent: true);

    public override void OnTearDown()
    {
        base.OnTearDown();
        RegisterManager.Find<ElevatorsRegistrator>()?.Unregister(this.HashKey());
    }

    public virtual void MoveToFloor(int floor, bool silent) => m_Floor = floor;
}
