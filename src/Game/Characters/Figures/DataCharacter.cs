namespace Marrowvale.Game.Characters;

/// <summary>What a standard figure adds: its first outfit, its skin, and its hands, feet and body in both builds.</summary>
public class DataCharacter : DataCharacterBase
{
    public int m_InitialClothesID;
    public Rgba m_BodyColor = Rgba.White;
    public Sprite? m_DwarfHand;
    public Sprite? m_DwarfFoot;
    public Mesh? m_DwarfBody;
    public Sprite? m_Hand;
    public Sprite? m_Foot;
    public Mesh? m_Body;
    public bool m_ReplaceHandsAndFoots = true;
}
