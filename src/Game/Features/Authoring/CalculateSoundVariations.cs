namespace Marrowvale.Game.Features;

/// <summary>A voice, and how many characters have it.</summary>
public class CharacterNameCount
{
    public string m_Character = "";
    public int m_Count;
}

/// <summary>Authoring: counts how many characters share each voice.</summary>
public class CalculateSoundVariations : Component
{
    public List<DataCharacterBase> m_CharacterDataList = [];
    public List<CharacterNameCount> m_Data = [];

    /// <summary>The character's first sound name, up to its "^".</summary>
    public static string GetCharacterSoundName(DataCharacterBase c) =>
        c.m_EmotionSoundNames.SelectMany(list => list?.m_Sounds ?? []).FirstOrDefault("").Split('^')[0];

    public void Calculate()
    {
        foreach (var voice in m_CharacterDataList.Select(GetCharacterSoundName))
        {
            if (m_Data.Find(entry => entry.m_Character == voice) is { } known)
            {
                known.m_Count++;
            }
            else
            {
                m_Data.Add(new() { m_Character = voice, m_Count = 1 });
            }
        }
    }
}
