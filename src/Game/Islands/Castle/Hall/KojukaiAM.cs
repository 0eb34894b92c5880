namespace Marrowvale.Game.Islands.Castle;

/// <summary>Stilts ("kojukai"), on which a character totters.</summary>
public class KojukaiAM : DepartableAM
{
    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        if (CanBePerformedBy(trigger))
        {
            trigger.GetParentCharacter()?.Decide<WalkingStiltsDecisionType>(true);
        }
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        if (IsInteractable(ct))
        {
            ct.GetParentCharacter()?.Decide<WalkingStiltsDecisionType>(false);
        }
    }
}
