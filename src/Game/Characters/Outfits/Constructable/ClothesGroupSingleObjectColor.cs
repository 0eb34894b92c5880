using Marrowvale.Game.Kits;

namespace Marrowvale.Game.Characters;

/// <summary>Saves the colour of one garment, so that a hat keeps it after leaving its set.</summary>
public class ClothesGroupSingleObjectColor : InteractableObject
{
    public int m_Index;

    public void SetColorIndex(int i)
    {
        m_Index = i;
        Refresh();
    }

    public void Refresh() => Run<ClothesColoring>(colouring => colouring.SetColors(m_Index));

    public override StateMicroSaveData GetState() => new IntMicroSaveData { ValueI = m_Index };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            SetColorIndex(saved.ValueI);
        }
    }
}
