namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A sprinkler: a tap switches it, and while it is on it waters everything around it.</summary>
public class WaterSprinkler : Waterer
{
    private const float LoopVolume = 0.4f;

    public ParticleEmitter m_WaterFX = null!;
    public bool m_Spraying;
    public SoundType m_ToggleSound = CastleSounds.Null;
    public Node? m_GroundCover;
    public PhysicsBody? m_GroundPhysicsBody;

    private AudioElement? m_Audio;

    /// <summary>A tap is no pick and no drop, and must not sound like them.</summary>
    private bool m_MuteSounds;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(GardensSounds.WaterSprinkler, new Volume(LoopVolume));
        SetSprinklerState(m_Spraying, silent: true);
    }

    public override void OnPhysicsStep()
    {
        if (m_Spraying && IsOnBeat)
        {
            SafeRun(Water);
        }
    }

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_Spraying };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            SetSprinklerState(saved.ValueB, silent: true);
        }
    }

    public void ToggleSprinkler(bool silent) => SetSprinklerState(!m_Spraying, silent);

    public void SetSprinklerState(bool on, bool silent)
    {
        m_WaterFX.Emitting = m_Spraying = on;
        m_Audio?.Pause(!on);
        if (!silent)
        {
            Node.PlaySound(m_ToggleSound);
        }
    }

    public void SetMuteSounds(bool mute) => m_MuteSounds = mute;

    public bool CheckMuteSounds() => m_MuteSounds;

    /// <summary>The sprinkler looks the same on any ground, so there is nothing to switch.</summary>
    public void EnableGroundCover(bool enable) { }
}

/// <summary>A press on a sprinkler: a short one switches it, and only a longer one picks it up.</summary>
public class DelayedDragPlacementModel : InputObjForGUIDraggingPlacementModel
{
    private const float LongestTap = 0.21f;

    private float m_PressedTime;

    public override void Construct()
    {
        base.Construct();
        SetProcessing(true);
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        RunChilds<WaterSprinkler>(sprinkler => sprinkler.SetMuteSounds(true));
        base.InputActionDown(worldPos, index);
        m_PressedTime = LongestTap;
    }

    public override void Update()
    {
        base.Update();
        if (m_PressedTime > 0 && (m_PressedTime -= Clock.Delta) <= 0)
        {
            RunChilds<WaterSprinkler>(sprinkler => sprinkler.SetMuteSounds(false));
            Run<DynamicObject>(movable => movable.ObjectPick());
        }
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        if (m_PressedTime <= 0)
        {
            base.ProcessMovement(mousePosition, instant);
        }
    }

    public override void InputActionUp(Vec2 worldPos)
    {
        base.InputActionUp(worldPos);

        // Nothing runs in the tray.
        if (m_PressedTime > 0 && !IsOverTray)
        {
            RunChilds<WaterSprinkler>(sprinkler => sprinkler.ToggleSprinkler(silent: false));
        }
    }
}

/// <summary>The states of a sprinkler, which tells a tap from a drag.</summary>
public class WaterSprinklerBehaviourModel : StandardDynamicBehaviourModel
{
    public WaterSprinklerBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(DelayedDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(WaterSprinklerIdlePlacementModel));
    }
}

/// <summary>A sprinkler at rest on the ground.</summary>
public class WaterSprinklerIdlePlacementModel : StandardIdlePlacementModel;

/// <summary>A sprinkler as a movable thing, which is picked up and put down silently when it is only tapped.</summary>
public class WaterSprinklerDynamicObject : DynamicObject
{
    private bool IsMuted => Get<WaterSprinkler>()?.CheckMuteSounds() == true;

    public override void ObjectPick()
    {
        if (!IsMuted)
        {
            base.ObjectPick();
        }
    }

    public override void ObjectDrop()
    {
        if (!IsMuted)
        {
            base.ObjectDrop();
        }
    }
}

/// <summary>Switches a sprinkler off when it goes into the tray.</summary>
public class WaterSprinklerSelectificator : SelificatorBase
{
    public override void SetGui()
    {
        base.SetGui();
        RunChilds<WaterSprinkler>(sprinkler => sprinkler.SetSprinklerState(false, silent: true));
    }
}

/// <summary>Marks the area that a sprinkler waters.</summary>
public class WaterSprinklerZone : Component;
