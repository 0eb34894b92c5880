namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The opening of the hole, into which the child can put the mole back.</summary>
public class MoleSnapperHolder : SnapperHolder
{
    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect) =>
        snapper.MoveIn(parent, AnimalStates.HomeIdle);
}
