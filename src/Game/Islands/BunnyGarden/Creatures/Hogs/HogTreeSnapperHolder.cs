namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hollow into which the child can put a hedgehog straight to rest.</summary>
public class HogTreeSnapperHolder : SnapperHolder
{
    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect) =>
        snapper.MoveIn(parent, AnimalStates.HomeIdle);
}
