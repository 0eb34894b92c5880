namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Lets bees come to a grown flower for as long as someone holds it up.</summary>
public class FlowersArmUpMount : ArmsUpMount
{
    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        FlowersRegistrator.OfferIfGrown(this);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        RegisterManager.Find<FlowersRegistrator>()?.Unregister(Name);
    }
}
