namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon dresses somebody in a thing from its lair.</summary>
public class SnakeDragonMountPlacementModel : SnakeDragonTakeAndGivePlacementModelBase
{
    public const string Clip = "LairTake";

    public SnakeDragonMountPlacementModel() => m_TakeAnimationName = Clip;
}
