namespace Marrowvale.Game.Characters;

/// <summary>Knows the magic animals with their colours and sprouts, and turns characters into them and back.</summary>
public partial class MagicAnimalManager : AdvancedBehaviour_Old
{
    public static MagicAnimalManager Instance = null!;

    /// <summary>The name of a template for each type of potion.</summary>
    public string[] m_CharacterTypes = [];
    public Rgba[] m_Colors = [];
    public Rgba[] m_ShadowColors = [];
    public Rgba[] m_LightingColors = [];
    public Rgba[] m_SproutColors = [];

    /// <summary>In spite of the name, the light parts of sprouts.</summary>
    public Rgba[] m_SproutShadowColors = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public string GetCharacterName(int index) => m_CharacterTypes.Entry(index, "");

    public Rgba GetBodyColor(int index) => m_Colors.Entry(index, Rgba.White);

    public Rgba GetBodyShadowColor(int index) => m_ShadowColors.Entry(index, Rgba.White);

    public Rgba GetBodyLightColor(int index) => m_LightingColors.Entry(index, Rgba.White);

    public Rgba GetSproutColor(int index) => m_SproutColors.Entry(index, Rgba.White);

    public Rgba GetSproutLightColor(int index) => m_SproutShadowColors.Entry(index, Rgba.White);

    /// <summary>A new copy of a sprout, if there is such a one.</summary>
    public Node? GetSprout(SproutType type, int index) =>
        GetEntity(type)?.m_Sprouts.Entry<Template?>(index, null)?.Spawn();

    public MagicAnimalManagerEntity? GetEntity(SproutType type) =>
        Array.Find(GetAll<MagicAnimalManagerEntity>(), entity => entity.m_Type == type);
}
