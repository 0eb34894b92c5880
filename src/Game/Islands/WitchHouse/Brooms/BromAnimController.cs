namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Plays a broom's clip for flying or for lying still.</summary>
public class BromAnimController : Component
{
    public const string Active = "_Active";
    public const string Passive = "_Passive";

    public ClipPlayer m_Anim = null!;
    public string m_AnimPrefix = "";
    public SoundType m_AudioType;

    public void StartAnim() => m_Anim.Play(m_AnimPrefix + Active);

    public void StopAnim() => m_Anim.Play(m_AnimPrefix + Passive);

    /// <summary>For clip events.</summary>
    public void UseAudio() => Node.PlaySound(m_AudioType);
}
