namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A frog that has landed hunts, hops or waits, by how far away the flies are.</summary>
public class FrogDecisionIdlePlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        var frog = (FrogBehaviourModel)m_Parent;
        if (frog.GetHome() == null)
        {
            StandardConstruct();
            this.Animate(AnimalSteps.IdleClip);
            return;
        }
        frog.CreatePlacementModel(
            frog.IsInActionRange() ? AnimalStates.HomeIdle
            : frog.IsInHomeRange() ? AnimalStates.Home
            : FrogBehaviourModel.Waiting
        );
    }
}
