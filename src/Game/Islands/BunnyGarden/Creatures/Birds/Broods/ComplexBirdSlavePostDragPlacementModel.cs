/*
 * Chooses the chick's next state on entry and hands over at once, falling back to the base class's
 * behaviour when there is nothing to do.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick decides: food comes first, then its master, then home.</summary>
public class ComplexBirdSlavePostDragPlacementModel : LeviathanInertionPostDragPlacementModel
{
    public override void Construct()
    {
        if (Choose(this.Chick()) is { } state)
        {
            m_Parent.CreatePlacementModel(state);
            return;
        }
        this.Animate(AnimalSteps.RunClip);
        base.Construct();
    }

    /// <summary>
    /// SeesFood searches on any frame, unlike NoticesFood, so food that drew the chick here is not
    /// missed by the turn-taking among siblings.
    /// </summary>
    private static string? Choose(ComplexBirdSlaveBehaviourModel chick) =>
        chick.SeesFood() ? ComplexBirdSlaveBehaviourModel.TakeFood
        : chick.IsMasterFlying ? ComplexBirdSlaveBehaviourModel.FollowMasterFly
        : chick.IsMasterResting ? ComplexBirdSlaveBehaviourModel.FollowMasterGround
        : FoodHub.Instance != null && chick.GetHomePlace() != null ? AnimalStates.Home
        : null;
}
