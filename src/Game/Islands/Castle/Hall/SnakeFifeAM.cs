/*
 * Runs a looping tune while a character has the fife mounted, and passes that state on as the
 * character's snake-flute decision. Init and ResetState prepare the loop; mounting and dismounting
 * both go through SetPlaying, while the GUI callbacks touch only the sound and leave the decision
 * as it was.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The snake charmer's fife, which has a tune of its own and calls every snake out of its pot.</summary>
public class SnakeFifeAM : DepartableAM, InvokeGameGuiInterface
{
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        PrepareTune();
    }

    public override void ResetState()
    {
        base.ResetState();
        // PrepareTune overwrites the reference, so the old loop has to be stopped while it can
        // still be reached.
        m_Audio?.Stop();
        PrepareTune();
    }

    public override void PlaySound(CharacterTrigger trigger) { }

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        if (CanBePerformedBy(trigger))
        {
            SetPlaying(trigger, true);
        }
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        if (IsInteractable(ct))
        {
            SetPlaying(ct, false);
        }
    }

    public void InvokeGui() => m_Audio?.Pause(true);

    public void InvokeGame()
    {
        if (IsAllDeparted())
        {
            m_Audio?.Pause(false);
        }
    }

    private void PrepareTune() => m_Audio = Node.PrepareLoop(m_Sound, new RandomTime(true));

    private void SetPlaying(CharacterTrigger trigger, bool playing)
    {
        m_Audio?.Pause(!playing);
        trigger.GetParentCharacter()?.Decide<SnakeFluteDecisionType>(playing);
    }
}
