namespace Marrowvale.Game.Creatures;

/// <summary>What body and wings do for one main animation, and how long the wings take to change.</summary>
public record WingedPose(string Body, string Wings, float FadeSeconds = WingedAnimator.SettleSeconds);

/// <summary>The animator of a four-legged creature whose wings have a player of their own.</summary>
public abstract class WingedAnimator : HorseAnimator
{
    public const float SettleSeconds = 0.4f;

    protected const float TakeOffSeconds = 0.6f;

    /// <summary>The wings' player.</summary>
    public ClipPlayer m_AltAnimation = null!;

    [Transient]
    public string m_LastAnimationNameAlt = "";

    /// <summary>Any other name is ignored.</summary>
    protected abstract IReadOnlyDictionary<string, WingedPose> Poses { get; }

    public override void OnActivate()
    {
        // The base repeats the body's animation, which alone does not tell what the wings were doing.
        var wings = m_LastAnimationNameAlt;
        base.OnActivate();
        SetAltAnimation(wings, SettleSeconds);
    }

    public override void SetMainAnimation(string animation)
    {
        if (!string.IsNullOrEmpty(animation) && Poses.TryGetValue(animation, out var pose))
        {
            base.SetMainAnimation(pose.Body);
            SetAltAnimation(pose.Wings, pose.FadeSeconds);
        }
    }

    public void SetAltAnimation(string name, float time)
    {
        m_LastAnimationNameAlt = name;
        if (name.Length > 0 && m_AltAnimation.IsRunning)
        {
            m_AltAnimation.CrossFade(name, time);
        }
    }
}
