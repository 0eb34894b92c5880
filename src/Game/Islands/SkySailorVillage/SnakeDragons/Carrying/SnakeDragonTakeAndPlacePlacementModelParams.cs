namespace Marrowvale.Game.Islands.SkyVillage.SnakeDragons.Carrying;

/// <summary>What the snake dragon is after.</summary>
public class SnakeDragonTakeAndPlacePlacementModelParams : PlacementModelBaseParams
{
    public ObjectBase Object = null!;
}
