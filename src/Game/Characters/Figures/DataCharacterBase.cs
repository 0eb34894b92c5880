namespace Marrowvale.Game.Characters;

/// <summary>What every character is made of: its place in the tray, its mouth shapes, its voice and its head.</summary>
public class DataCharacterBase : DataObject
{
    public float m_WidthInGUI = 1.5f;
    public float m_ScaleInGUI = 0.75f;
    public Vec3 m_PositionInGUICorrection;
    public Sprite[] m_MouthSprites = [];
    public Mesh[] m_MouthSVG = [];

    /// <summary>The voice, by <see cref="ExpressionType"/>.</summary>
    public SoundList?[] m_EmotionSound = [];

    /// <summary>The same by resource name, for expressions that have no clip above.</summary>
    public SoundNameList?[] m_EmotionSoundNames = [];

    /// <summary>A template that carries a <see cref="CharacterHead"/>.</summary>
    public Template? m_HeadObject;
}
