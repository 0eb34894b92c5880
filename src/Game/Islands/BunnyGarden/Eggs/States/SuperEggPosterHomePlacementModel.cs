namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A super egg runs to any of the ways up to the poster, and climbs it.</summary>
public class SuperEggPosterHomePlacementModel : SuperEggHomePlacementModel
{
    protected virtual bool TakesNearest => false;

    public override void Construct()
    {
        m_Home = Egg.GetPosterHome(TakesNearest);
        ConstructAfterHomeSet();
    }
}
