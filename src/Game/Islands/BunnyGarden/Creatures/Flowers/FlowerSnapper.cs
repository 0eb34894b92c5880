namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Lets bees come to a flower for as long as it stands fully grown in a seed place.</summary>
public class FlowerSnapper : Snapper
{
    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        RegisterToFlowersIfNeeded();
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        RegisterManager.Find<FlowersRegistrator>()?.Unregister(Name);
    }

    public void RegisterToFlowersIfNeeded()
    {
        if (GetSnapperHolder() is SeedPlaceSnapperHolder)
        {
            FlowersRegistrator.OfferIfGrown(this);
        }
    }
}
