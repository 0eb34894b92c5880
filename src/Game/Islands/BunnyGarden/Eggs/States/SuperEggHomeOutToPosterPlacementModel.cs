namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A super egg leaves its home for the poster.</summary>
public class SuperEggHomeOutToPosterPlacementModel : SuperEggHomeOutPlacementModel
{
    public override PlacementModelBase? Finalizing()
    {
        base.Finalizing();
        return m_Parent.CreatePlacementModel(SuperEggBehaviourModel.PosterHome);
    }
}
