namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of the rain cloud, which stays wherever a finger leaves it.</summary>
public class GardensCloudBehaviourModel : StandardStaticBehaviourModel
{
    public GardensCloudBehaviourModel() => Add(PlacementStates.InputDown, typeof(CloudDragPlacementModel));
}

/// <summary>The rain cloud under a finger: its handle slides there, and its puffs keep together.</summary>
public class CloudDragPlacementModel : FliesDragPlacementModel
{
    public const string Handle = "DragPnt";

    private bool _held;

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        var handle = m_Parent.FindInObjectScope(Handle) ?? GetTransform();
        m_OffsetValue = worldPos - handle.Position.XY;
        base.InputActionDown(worldPos, index);
        Hold(true);
    }

    public override void InputActionUp(Vec2 worldPos)
    {
        Hold(false);
        base.InputActionUp(worldPos);
    }

    /// <summary>A finger that is taken off by force never lifts, and it would rain for ever.</summary>
    public override void InstantFinalization()
    {
        if (_held)
        {
            InputActionUp(m_LastPosition);
        }
    }

    public override void MoveEntities(Vec2 d)
    {
        foreach (var puff in Entities)
        {
            puff.Displace(-d);
        }
    }

    private void Hold(bool held)
    {
        _held = held;
        Array.ForEach(Entities, puff => puff.EnableAuto(!held));
    }
}

/// <summary>The cloud's rain, which falls for as long as a finger squeezes it.</summary>
public class CloudWaterSprinkler : Waterer
{
    public ParticleEmitter m_Particles = null!;
    public bool m_Spraying;
    public Node m_IdleFace = null!;
    public Node m_PressedFace = null!;
    public RandomZigZagEntity? m_ZigZagMovement;

    private AudioElement? m_RainAudio;
    private PhysicsBody[] _bodies = [];

    public override void Init()
    {
        base.Init();
        m_RainAudio = Node.PrepareLoop(MountainSounds.Floor3.CloudRain);
        _bodies = GetAllBelow<PhysicsBody>(includeInactive: true);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        SetPressed(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        SetPressed(false);
    }

    public override void OnPhysicsStep()
    {
        if (!m_Spraying)
        {
            return;
        }

        Array.ForEach(_bodies, static body => body.Refresh());
        if (IsOnBeat)
        {
            Water();
        }
    }

    public void SetPressed(bool v)
    {
        m_RainAudio?.Pause(!v);
        m_IdleFace.SetActive(!v);
        m_PressedFace.SetActive(v);
        m_Particles.Emitting = m_Spraying = v;
    }
}

/// <summary>The saved place of the rain cloud, which keeps one depth whatever it passes over.</summary>
public class CloudWaterStaticPosition : FliesStaticPosition
{
    public float m_Z;

    /// <summary>The cloud joins no depth order, from which other things learn their place.</summary>
    public override void Init()
    {
        base.Init();
        SetGamePosition(Node.Position);
    }

    public override void RegisterToOrdering(bool leviathating = false) { }

    public override void UnregisterFromOrdering() { }

    public override void SetRenderPosition(Vec3 p) => base.SetRenderPosition(p.WithZ(m_Z));
}
