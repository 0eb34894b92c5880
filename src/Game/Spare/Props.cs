namespace Marrowvale.Game.Props;

// Parts that act only when called, and that no code or control calls.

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

/// <summary>The snowman station's hint: timed, and started only by a call.</summary>
public class SnowmanStaticHint : TimedHint;
