/*
 * Holds a colour index, -1 until one is set or loaded, and saves it as an integer; saved state of
 * another kind leaves it unchanged.
 */
namespace Marrowvale.Game.Props;

/// <summary>Keeps one colour index in the save.</summary>
public class CompositorObjectcolor : InteractableObject
{
    public int m_ColorIndex = -1;

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_ColorIndex = saved.ValueI;
        }
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_ColorIndex };

    public void SetColor(int index) => m_ColorIndex = index;
}
