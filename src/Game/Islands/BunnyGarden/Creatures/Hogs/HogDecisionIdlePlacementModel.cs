/*
 * Picks the next state of a hedgehog on the ground. Construct asks Decide only if there is a home,
 * and switches at once if it names a state. Otherwise the model itself stays on as the standing
 * pose.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hedgehog decides between fruit, home, a stroll and an idle action; with none of them, it just stands.</summary>
public class HogDecisionIdlePlacementModel : StandardIdlePlacementModel
{
    private const float FurthestWayHome = 10;

    private HogBehaviourModel Hog => (HogBehaviourModel)m_Parent;

    public override void Construct()
    {
        if (Hog.GetHome() is { } home && Decide(home) is { } next)
        {
            m_Parent.CreatePlacementModel(next);
            return;
        }
        StandardConstruct();
        StartAnimation();
    }

    public virtual bool FoodTest(FoodParameters food) => Hog.FoodTest(food);

    public virtual void StartAnimation() => this.Animate(AnimalSteps.IdleClip);

    /// <returns>The next state, or null to stand.</returns>
    protected virtual string? Decide(AutomaticsGardensHome home)
    {
        var seesFood = Hog.SeesFood(FoodTest);
        // Order matters: food in sight with a full back, or just after a release, blocks the way
        // home too and falls through to a stroll or idling.
        if (seesFood && Hog.HasFreeSpot && !Hog.IsFoodReleasedNow())
        {
            return AnimalStates.TakeFruit;
        }
        if (
            !seesFood
            && Hog.IsCarrying
            && Vec2.Distance(GetTransform().Position.XY, home.Node.Position.XY) < FurthestWayHome
        )
        {
            return AnimalStates.Home;
        }
        // HogHomeOutPlacementModel passes this mark on leaving the den, so the hedgehog first
        // walks clear of the door.
        if (m_Parameters is AutomaticsTrackOutMarkParams)
        {
            return AnimalStates.RandomPoint;
        }
        return this.StandsOn<GardenActivityMarker>() ? AnimalStates.RandomPointIdle : null;
    }
}
