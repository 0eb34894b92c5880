/*
 * Picks the next state while it is being constructed, in a fixed order: a free flower within
 * FlowerRange, a tree within TreeRange, or else fluttering. If no FlowersRegistrator is found,
 * trees are not tried either, and the base class takes over.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A butterfly looks about: for a flower first, and then for a tree.</summary>
public class ButterflyPostDragPlacementModel : LeviathanPostDragPlacementModel
{
    private const float TreeRange = 1;

    public override void Construct()
    {
        if (RegisterManager.Find<FlowersRegistrator>() is not { } flowers)
        {
            base.Construct();
            return;
        }
        var here = GetTransform().Position.XY;
        m_Parent.CreatePlacementModel(
            flowers.HasFreeFlowers(here, ButterflyBehaviourModel.FlowerRange) ? BeeBehaviourModel.Flower
            : ButterflyManager.Instance.OrNull()?.HasMarkerInRange(here, TreeRange) == true
                ? ButterflyBehaviourModel.Marker
            : ButterflyBehaviourModel.Auto
        );
    }
}
