namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>What the snake dragon brings, and to whom.</summary>
public class SnakeDragonTakeAndGivePlacementModelParams : PlacementModelBaseParams
{
    /// <summary>Null while the gift is yet to be picked.</summary>
    public ObjectBase? Object;

    /// <summary>The trigger that gets it.</summary>
    public InteractableObject GiveComponent = null!;

    /// <summary>The gift's mount.</summary>
    public InteractableObject? ObjectComponent;
}
