namespace Marrowvale.Game.Runtime;

/// <summary>A saved unsigned number, often a packed colour.</summary>
public class UIntMicroSaveData : StateMicroSaveData
{
    public uint ValueUI;
}
