namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Hands the ground drill to a character: a giant carries it, and anybody else is carried by it.</summary>
public class DrillToolMount : BodyMount
{
    public SnapperHolder m_SnapperHolder = null!;

    public override bool CanBeMounted(CharacterTrigger ct) =>
        m_SnapperHolder.GetAnySnappedSnapper() == null && base.CanBeMounted(ct);

    public override void OnMounted(CharacterTrigger trigger)
    {
        if (trigger is not CharacterTriggerBody body || body.CanFullAccept(this) == BodyMountResult.Accept)
        {
            base.OnMounted(trigger);
            return;
        }

        // The body has noted the drill as its own already, and would keep its hands full for good.
        trigger.UnMount(this, false);
        // A character that another finger holds, or that is still falling, cannot be taken from there.
        if (
            trigger.GetParentCharacter() is { } character
            && character.Get<BehaviourModelBase>()?.GetLockSession() == ""
        )
        {
            character.Run<Snapper>(m_SnapperHolder.Snap);
        }
    }
}
