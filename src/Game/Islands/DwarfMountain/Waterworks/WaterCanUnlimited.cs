/*
 * Waters whatever is in reach while the can spills. A touch tilts the can and calls
 * ToggleSpilling, which switches spray and sound and sets m_Spilling; OnPhysicsStep reads that
 * flag and does the watering on its beats. ToggleSpilling is public, so the can may also be made
 * to spill without a touch or a tilt.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Islands.DwarfMountain;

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
        // The loop exists only once Init has run, hence the null check.
        m_Audio?.Pause(!on);
        m_Spilling = on;
    }

    /// <summary>
    /// A container that the base class refuses is still watered if it lists MagicalWaterCan and
    /// this node carries the marker component.
    /// </summary>
    protected override bool Waters(LiquidContainer container) =>
        base.Waters(container)
        || (
            container.Parameters.m_CanTakeFrom.Contains(LiquidContainerType.MagicalWaterCan)
            && Node.Has<WaterCan_Magical>()
        );

    /// <summary>
    /// Ends the running turn first, so that a quick release does not leave two turns pulling at the
    /// same node.
    /// </summary>
    private void Tilt(float degrees) =>
        TweenAdaptive.Begin(m_RotatorTransform).Stop().LocalRotation(new(0, 0, degrees), SecondsToTilt).Go();
}
