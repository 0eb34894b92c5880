namespace Marrowvale.Content.Building;

/// <summary>Whoever is handed a ride would take off right before their neighbour, so it glides on to free air.</summary>
internal sealed class RideMount : ScateboardMount
{
    public override void DoInteraction(CharacterTrigger trigger)
    {
        base.DoInteraction(trigger);
        RideWords.GlideInSight(Node);
    }
}
