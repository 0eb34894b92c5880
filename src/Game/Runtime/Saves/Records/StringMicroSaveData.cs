namespace Marrowvale.Game.Runtime;

/// <summary>A saved text.</summary>
public class StringMicroSaveData : StateMicroSaveData
{
    public string ValueS = "";
}
