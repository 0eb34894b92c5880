namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon's head is let go.</summary>
public class SnakeDragonPostDragPlacementModel : PlacementModelBase
{
    public override void Construct() => m_Parent.CreatePlacementModel(SnakeDragonActions.FastIdle);
}
