namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The doorway into which the child can put a field mouse straight to rest.</summary>
public class MouseSnapperHoler : SnapperHolder
{
    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect) =>
        snapper.MoveIn(parent, AnimalStates.HomeIdle);
}
