namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A gate that sends the egg put into it running to the poster.</summary>
public class EggInSnapperHolder : SnapperHolder
{
    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect)
    {
        snapper.Run<BehaviourModelBase>(egg => egg.CreatePlacementModel(SuperEggBehaviourModel.PosterHomeNearest));
        return true;
    }
}
