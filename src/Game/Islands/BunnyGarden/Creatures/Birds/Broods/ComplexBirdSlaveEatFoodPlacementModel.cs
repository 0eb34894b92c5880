/*
 * Pecks for three seconds on the ground through the shared pecking state, then sends the chick
 * back to PostDrag to choose again.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick drops to the ground and eats.</summary>
public class ComplexBirdSlaveEatFoodPlacementModel : PeckingPlacementModel
{
    protected override float MealSeconds => 3;

    protected override string NextState => PlacementStates.PostDrag;

    public override void Finalization()
    {
        m_Parent.UnLockBySession(FallSession);
        RefreshOwnBodies();
        OwnDepth?.RegisterToOrdering();
    }
}
