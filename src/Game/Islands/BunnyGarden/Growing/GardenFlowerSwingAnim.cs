namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Sways a flower in the breeze, or under a bee.</summary>
public class GardenFlowerSwingAnim : Component
{
    public const string IdleClip = "GardenFlowerIdle";
    public const string SwingClip = "GardenFlowerSwing";

    private const float FadeSeconds = 0.4f;

    public ClipPlayer m_Animation = null!;
    public string m_InitialAnimation = IdleClip;

    private string m_AnimationName = "";

    /// <summary>Fades to a clip, unless that was the last one asked for.</summary>
    /// <returns>The clip's length.</returns>
    public float Play(string clip)
    {
        if (clip != m_AnimationName)
        {
            m_Animation.CrossFade(m_AnimationName = clip, FadeSeconds);
        }

        return m_Animation.LengthOf(clip);
    }

    /// <summary>Plays a clip from its start.</summary>
    /// <returns>The clip's length.</returns>
    public float StopPlay(string clip)
    {
        m_Animation.Stop();
        m_Animation.Play(m_AnimationName = clip);
        return m_Animation.LengthOf(clip);
    }

    public string GetLastAnimation() => m_AnimationName;
}
