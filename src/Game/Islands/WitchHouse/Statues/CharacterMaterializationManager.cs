namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>What a character can be turned into; saves hold these numbers.</summary>
public enum CharacterMaterializationType
{
    Gold = 0,
    Stone = 1,
}

/// <summary>Knows the stone and the gold counterpart of each look that characters are drawn in.</summary>
public class CharacterMaterializationManager : AdvancedBehaviour_Old
{
    public static CharacterMaterializationManager Instance = null!;

    // Read as rows.
    public Material[] m_Target = [];
    public Material[] m_SourceGold = [];
    public Material[] m_SourceStone = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public Material? GetSource(Material material, CharacterMaterializationType type) =>
        (type, Array.FindIndex(m_Target, target => target.Look == material.Look)) switch
        {
            (CharacterMaterializationType.Stone, >= 0 and var row) => m_SourceStone[row],
            (CharacterMaterializationType.Gold, >= 0 and var row) => m_SourceGold[row],
            _ => null,
        };
}
