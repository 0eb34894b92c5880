namespace Marrowvale.Game.Creatures;

/// <summary>Fades one part of a colour dragon, or of a dragon house, from clip to clip.</summary>
public class ColorDragonSmallAnimator : InteractableObject
{
    private const float FadeSeconds = 0.5f;

    protected string m_Animation = "";

    protected ClipPlayer Player => Get<ClipPlayer>()!;

    protected ClipPlayback? FlyClip => Player[CharacterAnimations.Fly];

    /// <summary>A part that has no clip of the name idles.</summary>
    public virtual void Play(string name)
    {
        if (name == m_Animation || name.Length == 0)
        {
            return;
        }

        m_Animation = name == CharacterAnimations.Hold ? CharacterAnimations.Idle : name;
        Player.CrossFade(KnownClip(), FadeSeconds);
    }

    public override void OnActivate()
    {
        if (m_Animation.Length > 0)
        {
            Player.Play(KnownClip());
            m_Animation = "";
        }
    }

    protected static string SittingAs(string clip, string name) => name == DragonClips.Sit ? clip : name;

    /// <summary>Fits one round of the flying clip into so many seconds.</summary>
    protected void FitFlyClip(float seconds)
    {
        if (FlyClip is { } clip)
        {
            clip.Speed = clip.Length / seconds;
        }
    }

    private string KnownClip()
    {
        if (Player[m_Animation] is not null)
        {
            return m_Animation;
        }

        Log.Info("animation null");
        return CharacterAnimations.Idle;
    }
}

/// <summary>The main animations that a colour dragon knows beside the <see cref="CharacterAnimations"/>.</summary>
public static class DragonClips
{
    public const string Sit = "Sit";
    public const string Lay = "Lay";
}

/// <summary>Moves a dragon's arms, unless they are holding something.</summary>
public class ColorDragonHandsAnimator : ColorDragonSmallAnimator
{
    private bool m_Locked;
    private string m_LastNotHoldAnimation = "";

    public override void Play(string name)
    {
        name = SittingAs(CharacterAnimations.Idle, name);
        var holds = name == CharacterAnimations.Hold;
        m_LastNotHoldAnimation = holds ? m_LastNotHoldAnimation : name;
        if (holds || !m_Locked)
        {
            base.Play(name);
        }
    }

    public void LockOnHold(bool on)
    {
        m_Locked = on;
        m_Animation = "";
        Play(on ? CharacterAnimations.Hold : m_LastNotHoldAnimation);
    }

    public override void OnActivate()
    {
        if (m_Locked)
        {
            Play(CharacterAnimations.Hold);
            return;
        }

        m_Animation = m_LastNotHoldAnimation;
        base.OnActivate();
    }
}

/// <summary>Moves a dragon's legs, which fold the same way to sit and to lie.</summary>
public class ColorDragonLegsAnimator : ColorDragonSmallAnimator
{
    public override void Play(string name) => base.Play(SittingAs(DragonClips.Lay, name));
}
