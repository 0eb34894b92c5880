/*
 * Flies a chick to its place in the home, hangs it under that place's node and enters HomeIdle.
 * Its master or food can break off the flight at any physics step.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick flies to its own place in the home of its kind.</summary>
public class ComplexBirdSlaveHomePlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const float LandingDistance = 0.05f;

    public override void Construct()
    {
        if (this.Chick().GetHomePlace() is not { } place)
        {
            Interupt(null);
            return;
        }
        m_Target = place;
        ZigZagConstruct();
        this.Animate(AnimalSteps.RunClip);
    }

    /// <summary>Homes may change hands while the chick is on its way.</summary>
    public override Vec3 GetRandomPoint()
    {
        // Keeps the last place when the home no longer offers one, so the flight still has a goal.
        m_Target = this.Chick().GetHomePlace() ?? m_Target;
        return m_Target.Position.WithZ((this.Chick().GetHome()?.Node ?? m_Target).Position.Z);
    }

    public override void FixedUpdate()
    {
        if (this.Chick().IsCalledOut())
        {
            Interupt(null);
            return;
        }
        base.FixedUpdate();
        if (IsWithin(LandingDistance, m_NextPosition))
        {
            // HomeIdle tweens the local position to zero, so the chick must already hang under its
            // place by then.
            GetTransform().SetParent(m_Target);
            m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);
        }
    }

    public override void InstantFinalization()
    {
        JumpOnto(m_Target);
        this.FinalizeAs(AnimalStates.HomeIdle);
    }
}
