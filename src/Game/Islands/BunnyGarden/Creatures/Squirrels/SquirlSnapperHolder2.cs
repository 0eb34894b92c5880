namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The squirrel's home as a holder.</summary>
public class SquirlSnapperHolder2 : SnapperHolder
{
    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect) =>
        snapper.MoveIn(parent, AnimalStates.HomeIdle);
}
