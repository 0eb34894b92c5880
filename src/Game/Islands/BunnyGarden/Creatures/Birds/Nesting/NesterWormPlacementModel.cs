/*
 * Steers the bird to the worm its behaviour model has claimed, offering the worm's position as the
 * zigzag point, and hands over to WormEat once within CatchDistance on the current floor.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A nesting bird swoops on its worm.</summary>
public class NesterWormPlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const float CatchDistance = 0.1f;

    public override void Construct()
    {
        // GetWorm also gives null for a worm in ShrinkDestroy, so one already being finished is
        // not chased.
        if (this.Nester().GetWorm() is not { } worm)
        {
            Interupt(null);
            return;
        }
        m_Target = worm.Node;
        ZigZagConstruct();
        this.Animate(AnimalSteps.RunClip);
    }

    public override Vec3 GetRandomPoint() => m_Target.Position;

    public override void FixedUpdate()
    {
        if (m_Target == null)
        {
            Interupt(null);
            return;
        }
        base.FixedUpdate();
        if (IsWithin(CatchDistance, m_Target.Position) && this.IsOnCurrentFloor())
        {
            m_Parent.CreatePlacementModel(NesterBirdBehaviourModel.WormEat);
        }
    }

    public override void InstantFinalization()
    {
        // With no target, or off the current floor, the bird is neither moved nor fed.
        if (m_Target != null && this.IsOnCurrentFloor())
        {
            OwnGamePosition = m_Target.Position;
            this.FinalizeAs(NesterBirdBehaviourModel.WormEat);
        }
    }
}
