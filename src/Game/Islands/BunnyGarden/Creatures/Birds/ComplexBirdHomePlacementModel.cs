/*
 * Flies a bird to the outside node of its nest box and enters HomeIdle once it is within 0.05 of
 * it. A missing box interrupts the state, both on entry and during the flight.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bird flies to the hole of its nest box.</summary>
public class ComplexBirdHomePlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const float HoleDistance = 0.05f;

    private NesterMaster? Box => m_Parent.Get<NesterSlave>()?.GetMaster();

    public override void Construct()
    {
        if (Box is not { } box)
        {
            Interupt(null);
            return;
        }
        m_Target = box.GetHomeOutsideTransform();
        ZigZagConstruct();
    }

    public override Vec3 GetRandomPoint() => m_Target.Position;

    public override void FixedUpdate()
    {
        // Tested before the base moves the bird, because GetRandomPoint reads m_Target without a
        // check.
        if (Box == null || m_Target == null)
        {
            Interupt(null);
            return;
        }
        base.FixedUpdate();
        if (IsWithin(HoleDistance, m_Target.Position))
        {
            m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);
        }
    }

    public override void InstantFinalization() => this.FinalizeAs(AnimalStates.HomeIdle);
}
