namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The washing machine's pump, whose level sets how hard its guns spray.</summary>
public class TubeMachine : InteractableObject
{
    public const int HighestLevel = 5;

    public Node[] m_LevelIndicators = [];
    public VikingsWaterGunStreams[] m_Streams = [];
    public int m_Level = 1;

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_Level = saved.ValueI;
            Refresh();
        }
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_Level };

    public void Change(int dir)
    {
        m_Level = Math.Clamp(m_Level + dir, 1, HighestLevel);
        Refresh();
    }

    public void Refresh()
    {
        for (var i = 0; i < m_LevelIndicators.Length; i++)
        {
            m_LevelIndicators[i].SetActive(i < m_Level);
        }

        Array.ForEach(m_Streams, streams => streams.SetLevel(m_Level));
    }
}
