/*
 * Names the hanging clip for the base to play, and when the child's reaction is due also snaps the
 * child to the tree.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon hangs a child on the tree.</summary>
public class SnakeDragonSmallTreeHangPlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public const string Clip = "SmallTreeHang0";

    public override void Construct()
    {
        m_IniAnimationName = Clip;
        base.Construct();
    }

    public override void PlayExpresionForObject(DynamicObject thing)
    {
        React(thing, ExpressionType.Laugh);
        // With no free spot the child still laughs but is not snapped.
        if (Dragon.GetTreeHolder().GetFreeSpotIndex(null) != SnapperHolder.NoSpot)
        {
            thing.Run<Snapper>(Dragon.GetTreeHolder().Snap);
        }
    }
}
