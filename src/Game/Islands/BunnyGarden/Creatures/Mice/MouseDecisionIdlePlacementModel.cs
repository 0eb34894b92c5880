namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A field mouse decides between fetching, taking its load home and an idle action; it never strolls.</summary>
public class MouseDecisionIdlePlacementModel : HogDecisionIdlePlacementModel
{
    private MouseBehaviourModel Mouse => (MouseBehaviourModel)m_Parent;

    public override void StartAnimation() =>
        this.Animate(Mouse.IsCarrying ? MouseBehaviourModel.IdleWithFruitClip : AnimalSteps.IdleClip);

    protected override string? Decide(AutomaticsGardensHome home)
    {
        if (Mouse.CanGather(FoodTest))
        {
            return AnimalStates.TakeFruit;
        }
        if (Mouse.IsCarrying)
        {
            return AnimalStates.Home;
        }
        return this.StandsOn<GardenActivityMarker>() ? AnimalStates.RandomPointIdle : null;
    }
}
