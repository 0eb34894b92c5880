/*
 * Switches the holder's ToyShakerDecisionType on when it mounts and off when it leaves, after the
 * base class has done its part; without a parent character nothing is decided.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A rattle, which whoever holds it shakes.</summary>
public class ToyShakerMount : DepartableAM
{
    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        trigger.GetParentCharacter()?.Decide<ToyShakerDecisionType>(true);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        ct.GetParentCharacter()?.Decide<ToyShakerDecisionType>(false);
    }
}
