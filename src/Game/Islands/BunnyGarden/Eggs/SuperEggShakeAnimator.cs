namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Wobbles a super egg that is shot at, whatever else it is doing.</summary>
public class SuperEggShakeAnimator : AdvancedBehaviour_Old
{
    public const string IdleClip = "ShakeIdle";
    public const string HitClip = "ShakeShot";
    public const string MissClip = "ShakeShotSimple";

    private const float FadeSeconds = 0.3f;

    public ClipPlayer m_Animation = null!;
    public string m_InitialAnimation = IdleClip;

    private string m_AnimationName = "";

    public override void OnCreate() => Play(m_InitialAnimation);

    /// <summary>Fades over to a clip, unless it is the last one asked for, and gives its length.</summary>
    public float Play(string name)
    {
        if (name != m_AnimationName)
        {
            m_Animation.CrossFade(m_AnimationName = name, FadeSeconds);
        }
        return m_Animation.LengthOf(name);
    }

    /// <summary>Cuts to the beginning of a clip, and gives its length.</summary>
    public float StopPlay(string name)
    {
        m_Animation.Stop();
        m_Animation.Play(m_AnimationName = name);
        return m_Animation.LengthOf(name);
    }

    public string GetLastAnimation() => m_AnimationName;
}
