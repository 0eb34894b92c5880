namespace Marrowvale.Game.Characters;

/// <summary>How one kind of patch looks on one sheet, and the face that a character makes at it.</summary>
public class PutosManagerEntity : Component
{
    public PutosSpriteType m_Type;
    public ExpressionType m_Emotion;

    /// <summary>All from one drawing.</summary>
    public Sprite[] m_Sprites = [];
    public float m_MinScale;
    public float m_MaxScale;
}
