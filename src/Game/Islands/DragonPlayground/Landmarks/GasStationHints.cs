namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Points at one of the fuel station's platforms.</summary>
public class GasStationHints : StaticHint
{
    /// <summary>One for each platform; an empty one stands for the hint's own object.</summary>
    public Node?[] m_HintsPositions = [];
    public int m_CurrentCallID = -1;

    public void ShowHint(int id)
    {
        m_CurrentCallID = id;
        StartHint();
    }

    public override void StartHint()
    {
        if (m_Hint is not null || m_CurrentCallID < 0 || m_CurrentCallID >= m_HintsPositions.Length)
        {
            return;
        }

        m_Center = m_Destination = m_HintsPositions[m_CurrentCallID].OrNull() ?? GetParentObject()!.Node;
        base.StartHint();
    }
}
