namespace Marrowvale.Game.Runtime.Saves.Records;

/// <summary>A saved whole number.</summary>
public class IntMicroSaveData : StateMicroSaveData
{
    public int ValueI;
}
