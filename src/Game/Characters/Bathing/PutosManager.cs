namespace Marrowvale.Game.Characters;

/// <summary>The island's table of foam and dirt, which its children fill.</summary>
public class PutosManager : AdvancedBehaviour_Old
{
    public static PutosManager Instance = null!;

    public PutosManager() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public Sprite? GetSprite(PutosSpriteType kind, int textureId) =>
        EntryOf(kind, textureId) is { m_Sprites: var sprites }
            ? sprites[Rng.Range(0, 1_000_000) % sprites.Length]
            : null;

    public float GetScale(PutosSpriteType kind, int textureId) =>
        EntryOf(kind, textureId) is { } entry
            ? Maths.Lerp(entry.m_MinScale, entry.m_MaxScale, Rng.Range(0, 1000) / 1000f)
            : 1;

    public ExpressionType GetEmotion(PutosSpriteType kind) =>
        GetAllBelow<PutosManagerEntity>().LastOrDefault(entry => entry.m_Type == kind)?.m_Emotion
        ?? ExpressionType.Default;

    private PutosManagerEntity? EntryOf(PutosSpriteType kind, int textureId) =>
        GetAllBelow<PutosManagerEntity>()
            .LastOrDefault(entry =>
                entry.m_Type == kind && entry.m_Sprites is [var first, ..] && first.Texture.SheetId == textureId
            );
}

/// <summary>What a patch on a body shows.</summary>
public enum PutosSpriteType
{
    /// <summary>Foam.</summary>
    Putos = 0,
    Hearts = 1,
    DirtLeaves = 2,
    Web = 3,
    Fish = 4,
    Cream = 5,

    /// <summary>Worms.</summary>
    Warms = 6,
    Flys = 7,

    /// <summary>A free slot.</summary>
    None = 8,
    BrownDirt = 9,
}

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
