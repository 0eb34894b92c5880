namespace Marrowvale.Game.Creatures;

/// <summary>Hands a ride to a character, who gets on instead of carrying it.</summary>
public class ScateboardMount : BodyMount
{
    public override void DoInteraction(CharacterTrigger trigger)
    {
        trigger.UnMountForcedAll();
        if (trigger.GetParentObject() is not { } character || !character.TryGet<Snapper>(out var rider))
        {
            return;
        }
        character.LeaveSeat();
        character.ForceInto("");
        RunChildsObjectScope<ScateboardSnapperHolder>(seat => seat.Snap(rider));
        this.ForceInto(PlacementStates.PostDrag);
    }
}
