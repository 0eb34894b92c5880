/*
 * Plays a timed show at a touch and holds the tree fast meanwhile. ActionDown leads to StartWarp,
 * which sets m_Warp, locks the tree through SetTrance and starts AnimationMethod; that routine
 * ends by calling StopWarp, which releases the tree. OnActivate and ResetState call StopWarp too,
 * so a show that is cut short also gives back the hands and the lock.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The magic tree's crown: at a touch the tree raises its branches and shows a tip among the leaves.</summary>
public class MagicTreeWarp : InteractableObject
{
    public const string Shut = "WarpZero";
    public const string Opening = "WarpIn";
    public const string Closing = "WarpOut";
    public const string Pose = "MagicWarp";

    private const float SecondsToOpen = 1;
    private const float SecondsToLoop = 1;

    public OptiListAnimation m_Animation = null!;
    public MagicTips m_MagicTips = null!;

    private bool m_Warp;
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Animation.Play(Shut);
        m_Audio = Node.PrepareLoop(MountainSounds.MagicTreeLoop);
    }

    public override void OnActivate()
    {
        StopWarp();
        if (m_Audio is not null)
        {
            m_Audio.Pause(true);
            SoundManager.Instance.DestroyEveryNotLoopedAudio(Node);
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        StartWarp();
    }

    public override void ResetState()
    {
        base.ResetState();
        StopWarp();
        // Replaces the Closing animation that StopWarp may just have started, so a reset crown
        // ends in Shut.
        m_Animation.Play(Shut);
        m_Audio?.Pause(true);
    }

    public void StartWarp()
    {
        if (m_Warp)
        {
            return;
        }

        m_Warp = true;
        m_Animation.Play(Opening);
        SetTrance(true);
        m_MagicTips.LoadScene();
        StartRoutine(AnimationMethod());
    }

    public void StopWarp()
    {
        // Without this check, activating or resetting a tree at rest would play Closing and touch
        // its hands and lock for nothing.
        if (!m_Warp)
        {
            return;
        }

        m_Warp = false;
        StopAllRoutines();
        m_Animation.Play(Closing);
        SetTrance(false);
        m_MagicTips.FinishScene();
    }

    private IEnumerator AnimationMethod()
    {
        yield return Wait.Seconds(SecondsToOpen);
        var seconds = m_MagicTips.StartScene();
        Node.PlaySound(MountainSounds.MagicTreeIn);
        yield return Wait.Seconds(SecondsToLoop);
        m_Audio?.Pause(false);
        // The tip has already run for SecondsToLoop, hence the subtraction: a tip of 6 seconds
        // starts at 1, the loop joins at 2 and the closing comes at 7.
        yield return Wait.Seconds(seconds - SecondsToLoop);
        // StopWarp stops this routine as well, yet the two lines below still run, because no yield
        // stands before them.
        StopWarp();
        Node.PlaySound(MountainSounds.MagicTreeOut);
        m_Audio?.Pause(true);
    }

    /// <summary>In its trance the tree has no hand free and cannot be moved.</summary>
    private void SetTrance(bool entranced)
    {
        if (GetParentObject() is not { } tree)
        {
            return;
        }

        tree.Decide<RightHandDecisionType>(entranced);
        tree.Decide<LeftHandDecisionType>(entranced);
        (tree.Get<BehaviourModelBase>()?.GetCurModel() as IMagicTreeRest)?.Lock(entranced);
        // The lock is set first, so a resting state's RefreshActionAnimation is already held off
        // when the pose begins.
        tree.Run<CharacterAnimator>(animator => animator.SetMainAnimation(entranced ? Pose : CharacterAnimations.Idle));
    }
}
