/*
 * Shows one sticker of a set and hides the rest, and saves its index so that a loaded trophy looks
 * the same.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The picture on a trophy, which differs from one to the next.</summary>
public class RovidavCupStickers : InteractableObject
{
    public Node[] m_Stickers = [];
    public int m_Index;

    public void SetSticker(int i)
    {
        // Numbers past the end start over: with five stickers, 7 shows number 2. An empty set
        // would otherwise divide by zero.
        m_Index = m_Stickers.Length == 0 ? i : i % m_Stickers.Length;
        Refresh();
    }

    public void Refresh()
    {
        for (var i = 0; i < m_Stickers.Length; i++)
        {
            m_Stickers[i].SetActive(i == m_Index);
        }
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_Index };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_Index = saved.ValueI;
            Refresh();
        }
    }
}
