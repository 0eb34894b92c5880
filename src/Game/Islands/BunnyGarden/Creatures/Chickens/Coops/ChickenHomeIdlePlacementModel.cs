using static Marrowvale.Game.Islands.BunnyGarden.VikingsChickenChildBehviourModel;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick sits in its coop until its hen is back, or a food hub tells of a seed.</summary>
public class ChickenHomeIdlePlacementModel : StandardDynamicPlacementModel
{
    public override void Construct()
    {
        SetProcessing(true);
        RefreshOwnBodies();
        this.PlayChickClip(AnimalSteps.IdleClip);
    }

    public override void FixedUpdate()
    {
        var chick = (VikingsChickenChildBehviourModel)m_Parent;
        if (FoodHub.Instance != null && InterruptWithFood(chick, AnimalStates.HomeOut))
        {
            return;
        }

        if (!InterruptMasterGotInToPerimeter(chick, 0, AnimalStates.HomeOut))
        {
            InterruptMasterDragedInToPerimeter(chick, 0, AnimalStates.HomeOut);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}
