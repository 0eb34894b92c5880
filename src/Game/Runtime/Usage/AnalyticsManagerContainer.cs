namespace Marrowvale.Game.Runtime;

/// <summary>Touches by name since the last batch was sent.</summary>
public class AnalyticsManagerContainer
{
    private readonly OrderedDictionary<string, AnalyticsManagerContainerData> m_Dic = [];
    private int m_Count;

    /// <summary>Counts one touch, and gives the name's count.</summary>
    public int Add(string name, bool isCharacter)
    {
        m_Count++;
        m_Dic[name] = new(m_Dic.GetValueOrDefault(name).Count + 1, isCharacter);
        return m_Dic[name].Count;
    }

    public int GetCount() => m_Count;

    public IReadOnlyDictionary<string, AnalyticsManagerContainerData> GetDictionary() => m_Dic;

    public void Clear()
    {
        m_Dic.Clear();
        m_Count = 0;
    }

    /// <summary>The touches of one name.</summary>
    public readonly record struct AnalyticsManagerContainerData(int Count, bool Character);
}
