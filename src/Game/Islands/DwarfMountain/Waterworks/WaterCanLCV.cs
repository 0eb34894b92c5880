/*
 * Holds three watering cans built on one another: a plain one with a level, a pair of spouts
 * sharing one level, and one that is always full. In the plain can, holding drives spray and sound
 * through ActionDown and ActionUp, while StartPour and EndPour deal only with the receiver and the
 * tilt. A paired spout copies each level change to its partner. The full can overrides the fill
 * rate and the visual, so its stored level does not matter to either.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A watering can with a level, which sprays for as long as it is held.</summary>
public class WaterCanLCV : LiquidContainerVisual
{
    public ParticleEmitter m_Particles = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // The flip is set only while the can is being dragged as a liquid container; in other
        // states the spray starts without it.
        if (Get<BehaviourModelBase>()?.GetCurModel() is StandardLiquidDraggingPlacementModel drag)
        {
            drag.SetRotationFlipDirection(rotateDirection: 0, flipDirection: 1, m_RotatorTransform);
        }
        ToggleParticles(true);
        TogglePourSound(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        ToggleParticles(false);
        TogglePourSound(false);
    }

    public override void SetLiquidColor(Rgba color)
    {
        base.SetLiquidColor(color);
        // The spray takes the colour of the water, so a new mixture shows in both.
        m_Particles.StartColour = color;
    }

    public override void DirectionChange(int direction) =>
        m_Particles.Node.LocalScale = m_Particles.Node.LocalScale.WithX(direction);

    public override void StartPour(LiquidContainer receiver)
    {
        receiver.StartToBePoured(this);
        RotateOrFlipContainer();
    }

    public override void EndPour()
    {
        // The receiver is told before m_CurrentTarget is cleared, or there would be nobody left to
        // tell.
        m_CurrentTarget.OrNull()?.EndToBePoured(this);
        UnrotateContainer();
        m_CurrentTarget = null;
    }

    public void ToggleParticles(bool on) => Misc.EnableEmission(m_Particles, on);

    public void TogglePourSound(bool on) => m_Audio?.Pause(!on);
}

/// <summary>One of two spouts that share their water.</summary>
public class WaterCanSyncedLCV : WaterCanLCV
{
    public WaterCanSyncedLCV m_SyncedLCV = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        // The partner counts as pressed before it refreshes its pouring, so both spouts pour
        // though only one is held.
        m_SyncedLCV.m_Pressed = true;
        m_SyncedLCV.RefreshPouringFromSynced();
        base.ActionDown(mousePosition, index);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        m_SyncedLCV.m_Pressed = false;
        base.ActionUp(mousePosition);
    }

    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        var applied = base.ChangeLiquidLevel(delta, source, parameters, color, ignoreDeltaForColor);
        // Hands over the resulting level and colour, not the change.
        m_SyncedLCV.ForcedLCVSync(m_LiquidValue, m_LiquidColor, parameters);
        return applied;
    }

    /// <summary>
    /// Writes the fields directly. Going through ChangeLiquidLevel would sync back to the caller,
    /// and two linked spouts would call each other without end.
    /// </summary>
    public void ForcedLCVSync(int value, Rgba color, LiquidParameters? parameters)
    {
        m_LiquidValue = value;
        m_LiquidColor = color;
        m_LiquidParameters = parameters;
        RefreshLiquidLevelVisual();
    }
}

/// <summary>A watering can that is always full.</summary>
public class WaterCanUnlimitedLCV : WaterCanLCV
{
    public override void PostLoad()
    {
        base.PostLoad();
        // Set after the base load, so that the can shows plain water whatever colour was loaded.
        m_LiquidColor = Waterer.WaterColour;
        RefreshLiquidLevelVisual();
    }

    public override int GetLiquidFillRate() => Full;

    public override void RefreshLiquidLevelVisual()
    {
        SetLiquidColor(m_LiquidColor);
        // Shows the full pose without looking at m_LiquidValue.
        m_Animation.SetF(1);
    }
}
