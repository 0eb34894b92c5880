namespace Marrowvale.Game.Objects;

/// <summary>Plays a small creature's clips by name, and takes up the last one when the creature is switched on again.</summary>
public class BeeAnimator : AdvancedBehaviour_Old
{
    /// <summary>The length of a clip that does not exist.</summary>
    public const float Missing = float.MinValue;

    private const float FadeSeconds = 0.3f;

    public ClipPlayer m_Animation = null!;
    public string m_InitialAnimation = "Run";

    private string m_AnimationName = "";

    public override void OnCreate() => Play(m_InitialAnimation);

    public override void OnActivate() => StopPlay(m_AnimationName);

    /// <summary>Fades over to a clip, unless it is the last one asked for, and gives its length.</summary>
    public float Play(string a)
    {
        if (m_Animation.ClipNamed(a) is null)
        {
            return Missing;
        }
        if (a != m_AnimationName)
        {
            m_AnimationName = a;
            m_Animation.CrossFade(a, FadeSeconds);
        }
        return m_Animation.LengthOf(a);
    }

    /// <summary>Cuts to the beginning of a clip, and gives its length.</summary>
    public float StopPlay(string a)
    {
        if (m_Animation.ClipNamed(a) is null)
        {
            return Missing;
        }
        m_AnimationName = a;
        m_Animation.Stop();
        m_Animation.Play(a);
        return m_Animation.LengthOf(a);
    }

    public string GetLastAnimation() => m_AnimationName;
}
