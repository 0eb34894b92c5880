namespace Marrowvale.Game.Runtime;

/// <summary>A saved whole number.</summary>
public class IntMicroSaveData : StateMicroSaveData
{
    public int ValueI;
}
