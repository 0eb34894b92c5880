namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A television that shows the next magic tip at a touch, and then switches itself off.</summary>
public class ShopTV : Simple2StateObjectWithActionDown
{
    public const string StartClip = "TvScreen_Start";
    public const string StopClip = "TvScreen_Stop";

    private const float AtOnce = 1000;

    public MagicTips m_MagicTips = null!;
    public ClipPlayer m_Animator = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        if (m_On || m_Animator.IsAnyPlaying)
        {
            return;
        }

        m_MagicTips.LoadScene();
        base.ActionDown(mousePosition, index);
    }

    public override void SetOn(bool on, bool silent)
    {
        m_On = on;
        var clip = on ? StartClip : StopClip;
        m_Animator[clip]?.Speed = silent ? AtOnce : 1;
        m_Animator.Play(clip);
        if (!on)
        {
            m_MagicTips.FinishScene();
        }
    }

    public override void OnDeactivate()
    {
        SetOn(false, silent: true);
        SoundManager.Instance.OrNull()?.DestroyEveryNotLoopedAudio(Node);
    }

    public override void PostLoad() => SetOn(false, silent: true);

    /// <summary>The start clip calls this when the screen has lit up.</summary>
    public void Open() => StartRoutine(Delayed(() => SetOn(false), m_MagicTips.StartScene()));

    /// <summary>Clips may call this; a television has no face to show it.</summary>
    public void PlayEmotion() { }
}
