/*
 * Runs one tip from touch to closing. ActionDown loads and starts the tip, sends the spider into
 * its animation and leaves the closing to CloseMethod, which is timed by the length that
 * StartScene returns. SetOn(false) stops the loop and the tip, but the spider is let go in
 * AnimationEndMethod, once the closing clip has ended.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The witch's mirror: a touch opens it for one tip, while its spider climbs out of the way.</summary>
public class ForestMagicMirror : Simple2StateObjectWithActionDown
{
    private const float SecondsBeforeLoop = 1;

    public MagicTips m_MagicTips = null!;
    public OptiTwoStateAnimation m_Animator = null!;
    public SpiderDynamicBehaviourModel m_Spider = null!;
    public SoundType m_StartAudio;
    public SoundType m_EndAudio;
    public SoundType m_LoopAudio;
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Animator.SetAnimationEndMethod(AnimationEndMethod);
        m_Audio = Node.PrepareLoop(m_LoopAudio);
    }

    // A change of floor ends the tip and its timer, so the mirror comes back closed and with its spider free.
    public override void OnActivate()
    {
        m_On = false;
        base.OnActivate();
        // The closing clip that would free the spider may have been cut off, so its end is played
        // out here by hand.
        if (m_Spider.GetCurModelType() == SpiderDynamicBehaviourModel.Animation)
        {
            m_Spider.InstantFinalization();
            AnimationEndMethod(false);
        }
    }

    public override void OnDeactivate()
    {
        base.OnDeactivate();
        // Leaves the prepared loop alive, so it is paused separately and can sound again at the
        // next tip. The manager may already be gone when the game shuts down.
        SoundManager.Instance.OrNull()?.DestroyEveryNotLoopedAudio(Node);
        m_Audio?.Pause(true);
    }

    public override void PostLoad() => SetOn(false, silent: true);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        // A second touch would start another CloseMethod beside the first, and the earlier one
        // would cut the later tip short.
        if (m_On)
        {
            return;
        }

        m_MagicTips.LoadScene();
        Open();
        m_Spider.ForceInto(SpiderDynamicBehaviourModel.Animation);
        base.ActionDown(mousePosition, index);
    }

    public override void SetOn(bool on, bool silent)
    {
        m_On = on;
        if (!silent)
        {
            Node.PlaySound(on ? m_StartAudio : m_EndAudio);
        }

        m_Animator.Play(on, silent);
        if (!on)
        {
            m_Audio?.Pause(true);
            m_MagicTips.FinishScene();
        }
    }

    public void Open() => StartRoutine(CloseMethod(m_MagicTips.StartScene()));

    public IEnumerator CloseMethod(float length)
    {
        yield return Wait.Seconds(SecondsBeforeLoop);
        m_Audio?.Pause(false);
        // The first wait counts towards the length: a tip of 6 seconds starts the loop after 1 and
        // closes after 5 more.
        yield return Wait.Seconds(length - SecondsBeforeLoop);
        SetOn(false, silent: false);
    }

    public void AnimationEndMethod(bool state)
    {
        if (!state)
        {
            m_Spider.ForceInto(PlacementStates.IdleGround);
        }
    }

    /// <summary>For clip events; this mirror has no face.</summary>
    public void PlayEmotion() { }

    /// <summary>For clip events.</summary>
    public void PlayMagicSound() => Node.PlaySound(CastleSounds.MagicGrow);
}
