namespace Marrowvale.Game.Islands.Castle;

/// <summary>A mirror (veidrodis) that opens at a touch, shows one magic tip, and shuts by itself. On is open.</summary>
public class MagicMirror : Simple2StateObjectWithActionDown
{
    public const string OpenClip = "Veidrodis_Open";
    public const string CloseClip = "Veidrodis_Closed";
    private const float SilentSpeed = 1000;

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

    public override void PostLoad() => SetOn(false, silent: true);

    public override void OnDeactivate()
    {
        SetOn(false, silent: true);
        SoundManager.Instance.OrNull()?.DestroyEveryNotLoopedAudio(Node);
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        if (!silent)
        {
            Node.PlaySound(on ? CastleSounds.CurtainsOpen : CastleSounds.CurtainsClose);
        }

        var clip = on ? OpenClip : CloseClip;
        m_Animator[clip]?.Speed = silent ? SilentSpeed : 1;
        m_Animator.Play(clip);
        if (!on)
        {
            m_MagicTips.FinishScene();
        }
    }

    /// <summary>An event of the opening clip.</summary>
    public void Open() => StartRoutine(CloseMethod(m_MagicTips.StartScene()));

    public void PlayMagicSound() => Node.PlaySound(CastleSounds.MagicGrow);

    /// <summary>An event that clips may carry; the mirror has no face to show it.</summary>
    public void PlayEmotion() { }

    private IEnumerator CloseMethod(float length)
    {
        yield return Wait.Seconds(length);
        SetOn(false, silent: false);
    }
}
