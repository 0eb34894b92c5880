namespace Marrowvale.Game.Creatures;

/// <summary>The Dragon's ears, which twitch idly or prick up.</summary>
public class DragonEars : AdvancedBehaviour_Old
{
    private const float FadeSeconds = 0.4f;

    public ClipPlayer m_Animation = null!;

    /// <summary>The clip for a calm face, then the one for a cross or smiling face.</summary>
    public string[] m_Animations = [];

    public void Enable(bool on) => m_Animation.Enabled = on;

    public void Play(int index) => m_Animation.CrossFade(m_Animations[index], FadeSeconds);
}
