namespace Marrowvale.Game.Runtime.Saves.Records;

/// <summary>A saved unsigned number, often a packed colour.</summary>
public class UIntMicroSaveData : StateMicroSaveData
{
    public uint ValueUI;
}
