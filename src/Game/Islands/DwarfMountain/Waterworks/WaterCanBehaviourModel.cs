using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The states of an endless can, which goes on watering in a character's hand.</summary>
public class WaterCanBehaviourModel : StandardDynamicBehaviourModel
{
    public WaterCanBehaviourModel()
    {
        Add(PlacementStates.MountSnap, typeof(WaterCanMountSnapPlacementModel));
        Add(PlacementStates.UnMountForced, typeof(WaterCanForcedUnmountPlacementModel));
    }
}

/// <summary>An endless can slides into a hand, and starts to spray.</summary>
public class WaterCanMountSnapPlacementModel : StandardMountSnapPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        RunChilds<WaterCanUnlimited>(can => can.ToggleSpilling(true));
    }
}

/// <summary>An endless can is knocked out of a hand, and stops spraying.</summary>
public class WaterCanForcedUnmountPlacementModel : StandardForcedUnmountPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        RunChilds<WaterCanUnlimited>(can => can.ToggleSpilling(false));
    }
}

/// <summary>An endless watering can: in a finger or a character's hand, it waters all that its spray reaches.</summary>
public class WaterCanUnlimited : Waterer
{
    private const float LoopVolume = 0.4f;
    private const float TiltDegrees = 40;
    private const float SecondsToTilt = 0.3f;

    public Node m_RotatorTransform = null!;
    public ParticleEmitter m_Particles = null!;

    [Transient]
    public bool m_Spilling;
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(GardensSounds.WaterSprinkler, new Volume(LoopVolume));
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Tilt(TiltDegrees);
        ToggleSpilling(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Tilt(0);
        ToggleSpilling(false);
    }

    public override void OnPhysicsStep()
    {
        if (m_Spilling && IsOnBeat)
        {
            // The arm that holds the can moves without telling its bodies.
            m_WateringPhysicsBody.Refresh();
            SafeRun(Water);
        }
    }

    public void ToggleSpilling(bool on)
    {
        m_Particles.Node.SetEmitting(on);
        m_Audio?.Pause(!on);
        m_Spilling = on;
    }

    protected override bool Waters(LiquidContainer container) =>
        base.Waters(container)
        || (
            container.Parameters.m_CanTakeFrom.Contains(LiquidContainerType.MagicalWaterCan)
            && Node.Has<WaterCan_Magical>()
        );

    private void Tilt(float degrees) =>
        TweenAdaptive.Begin(m_RotatorTransform).Stop().LocalRotation(new(0, 0, degrees), SecondsToTilt).Go();
}

/// <summary>Marks an endless can whose water also does for plants that take only magic water.</summary>
public class WaterCan_Magical : Component;

/// <summary>Keeps an endless can dry while it is in the tray.</summary>
public class WaterCanSelectificator : SelificatorBase
{
    public override void SetGui()
    {
        base.SetGui();
        RunChilds<WaterCanUnlimited>(can => can.ToggleSpilling(false));
    }

    public override void SetGame()
    {
        base.SetGame();
        RunChilds<WaterCanUnlimited>(can => can.ToggleSpilling(true));
    }
}
