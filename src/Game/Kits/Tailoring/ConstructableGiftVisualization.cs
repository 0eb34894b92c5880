namespace Marrowvale.Game.Kits;

/// <summary>The saved colours of the box in which the clothes kit delivers.</summary>
public class ConstructableGiftVisualization : ClothesColoring
{
    private const int Draws = 10_000_000;

    public override StateMicroSaveData GetState() => new IntMicroSaveData { ValueI = m_Index };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            SetColors(m_Index = saved.ValueI);
        }
    }

    public void Randomize() => m_Index = Rng.Range(0, Draws) % ConstructableClothesManager.Instance.GetColorsCount();
}
