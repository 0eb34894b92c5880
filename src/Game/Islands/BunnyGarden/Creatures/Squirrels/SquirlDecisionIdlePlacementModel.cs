/*
 * Chooses the squirrel's next state as soon as it is constructed, and idles if there is none to
 * choose. Decide tests in order: the tree's ground first, then food, then how the squirrel
 * arrived. Construct hands a found state to the parent and returns before any idle set-up.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A squirrel that has landed or come down decides what to do; a pine cone always wins.</summary>
public class SquirlDecisionIdlePlacementModel : StandardIdlePlacementModel
{
    private SquirlBehaviourModel Squirrel => (SquirlBehaviourModel)m_Parent;

    public override void Construct()
    {
        // Without a home nothing is decided, and the squirrel simply stands.
        if (Squirrel.GetHome() != null && Decide() is { } next)
        {
            m_Parent.CreatePlacementModel(next);
            return;
        }
        StandardConstruct();
        this.Animate(AnimalSteps.IdleClip);
    }

    private string? Decide()
    {
        var seesFood = Squirrel.SeesPinecone();
        if (this.StandsOn<SquirlTreeMarker>())
        {
            return seesFood ? AnimalStates.HomeOut : AnimalStates.HomeIdle;
        }
        if (seesFood)
        {
            return AnimalStates.TakeFruit;
        }
        // The runs down the trunk and out of the house pass these parameters.
        if (m_Parameters is AutomaticsTrackOutMarkParams)
        {
            return AnimalStates.RandomPoint;
        }
        return this.StandsOn<GardenActivityMarker>() ? AnimalStates.RandomPointIdle : null;
    }
}
