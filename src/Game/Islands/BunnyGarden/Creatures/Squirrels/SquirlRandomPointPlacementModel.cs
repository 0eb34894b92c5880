namespace Marrowvale.Game.Islands.GardenCreatures.Squirrels;

/// <summary>A squirrel's stroll, which is quicker than a hedgehog's.</summary>
public class SquirlRandomPointPlacementModel : HogRandomPointPlacementModel
{
    public SquirlRandomPointPlacementModel() => m_MoveSpeed = 2;
}
