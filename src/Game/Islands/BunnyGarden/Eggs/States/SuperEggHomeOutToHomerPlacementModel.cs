namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The home that an egg has just left, and does not go back to.</summary>
public class SuperEggHomeOutToHomerParams(SuperEggsHome? home) : PlacementModelBaseParams
{
    public SuperEggsHome? m_Home = home;
}

/// <summary>A super egg leaves its home for another.</summary>
public class SuperEggHomeOutToHomerPlacementModel : SuperEggHomeOutPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        m_Parent.GetAbove<SuperEggHiddenBushHome>()?.OnHomeOutStart();
    }

    public override PlacementModelBase? Finalizing()
    {
        base.Finalizing();
        return Egg.GoHomeOrStop(new(m_Parent.GetAbove<SuperEggsHome>()));
    }
}
