using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>Whoever is handed a broom would take off right before the cat at their feet, so it glides on to free air.</summary>
internal sealed class BroomMount : BromMount
{
    public override void DoInteraction(CharacterTrigger trigger)
    {
        base.DoInteraction(trigger);
        RideWords.GlideInSight(Node);
    }
}
