namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>What the snake dragon is after.</summary>
public class SnakeDragonTakeAndPlacePlacementModelParams : PlacementModelBaseParams
{
    public ObjectBase Object = null!;
}
