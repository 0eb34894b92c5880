namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The squirrel's house as a holder: it takes a squirrel, and nobody else.</summary>
public class SquirlSnapperHoler : SnapperHolder
{
    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect) =>
        snapper.Node.Has<SquirlBehaviourModel>() && snapper.MoveIn(parent, SquirlBehaviourModel.HouseIdle);
}
