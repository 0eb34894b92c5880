namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Where the supply of blocks has got to.</summary>
public class SculptInstanceCreatorMicroSaveData : StateMicroSaveData
{
    public int[] Indexes = [];
    public int Index;
}

/// <summary>The supply of blocks, which gives each kind in turn.</summary>
public class SculptInstanceCreator : ObjectInstanceCreator
{
    private readonly List<int> m_Indexes = [];

    public override void Init()
    {
        base.Init();
        ListTemplates();
    }

    public override Node CreateObject()
    {
        var made = CreateObject(m_Indexes[m_Index]);
        m_Index = (m_Index + 1) % m_Indexes.Count;
        return made;
    }

    public override StateMicroSaveData? GetState() =>
        new SculptInstanceCreatorMicroSaveData { Indexes = [.. m_Indexes], Index = m_Index };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is SculptInstanceCreatorMicroSaveData saved)
        {
            ListTemplates();
            m_Index = saved.Index >= 0 && saved.Index < m_Indexes.Count ? saved.Index : 0;
        }
    }

    private void ListTemplates()
    {
        m_Indexes.Clear();
        m_Indexes.AddRange(Enumerable.Range(0, m_PossibleObjectsToCreate.Count));
    }
}
