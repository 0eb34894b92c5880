namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A squirrel's stroll, which is quicker than a hedgehog's.</summary>
public class SquirlRandomPointPlacementModel : HogRandomPointPlacementModel
{
    public SquirlRandomPointPlacementModel() => m_MoveSpeed = 2;
}
