/*
 * Keeps the drill's clip and its looping sound in step. Touch and mounting both go through
 * SetRunning, while Init and OnActivate set sound and clip from whether the drill is mounted.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The hand drill, which runs under a finger and in a character's hand.</summary>
public class Drill : ArmsUpMount
{
    public const string m_IdleAnimation = "Drill_Idle";
    public const string m_ProcesseAnimation = "Drill_Process";

    public ClipPlayer m_Animation = null!;

    private AudioElement? m_DrillAudio;

    public override void Init()
    {
        base.Init();
        m_DrillAudio = Node.PrepareLoop(MountainSounds.Floor1.DwarfDrillLoop);
        // A loaded drill is in its holder's hand before it has a sound.
        m_DrillAudio?.Pause(!IsMounted());
    }

    /// <summary>
    /// Chooses the clip afresh, since the drill may be switched on while it is already in a hand.
    /// </summary>
    public override void OnActivate() => m_Animation.Play(IsMounted() ? m_ProcesseAnimation : m_IdleAnimation);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        SetRunning(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        // Stopping comes before the base call, so if letting go puts the drill in a hand,
        // OnMountedSilent has the last word and it keeps running.
        SetRunning(false);
        base.ActionUp(mousePosition);
    }

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        SetRunning(true);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        SetRunning(false);
        base.OnUnMounted(ct);
    }

    public AudioElement? GetAudio() => m_DrillAudio;

    private void SetRunning(bool running)
    {
        m_Animation.Play(running ? m_ProcesseAnimation : m_IdleAnimation);
        m_DrillAudio?.Pause(!running);
    }
}
