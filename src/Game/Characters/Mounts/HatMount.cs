namespace Marrowvale.Game.Characters;

/// <summary>A hat. It keeps its size on people, and is scaled within its limits on other wearers.</summary>
public class HatMount : Mount
{
    public float m_MinScale = 1;
    public float m_MaxScale = 1;

    /// <summary>It covers the eyes, so it knocks glasses off.</summary>
    public bool m_NoGlasses;

    public float GetMinScale() => m_MinScale;

    public float GetMaxScale() => m_MaxScale;

    public bool NoGlasses() => m_NoGlasses;
}

/// <summary>A hat that opens or comes to life with a sound when it is put on.</summary>
public class HatAnimatedMount : HatMount
{
    /// <summary>It plays <see cref="m_Anim"/> once instead of opening and closing by <see cref="m_AnimCont"/>.</summary>
    public bool m_SinglePlay;
    public ClipPlayer? m_Anim;
    public OptiTwoStateAnimation? m_AnimCont;
    public SoundType m_Audio;
    public float m_AudioDelay;
    public SoundType m_CloseAudio;

    public override void OnMounted(CharacterTrigger trigger)
    {
        base.OnMounted(trigger);
        PlayAnim(true);
        Node.PlaySound(m_Audio, m_AudioDelay);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        PlayAnim(false);
        Node.PlaySound(m_CloseAudio);
    }

    public void PlayAnim(bool open)
    {
        if (!m_SinglePlay)
        {
            m_AnimCont!.Play(open, fast: false);
        }
        else if (open)
        {
            m_Anim!.Play();
        }
    }
}
