namespace Marrowvale.Game.Runtime.Saves.Records;

/// <summary>A saved text.</summary>
public class StringMicroSaveData : StateMicroSaveData
{
    public string ValueS = "";
}
