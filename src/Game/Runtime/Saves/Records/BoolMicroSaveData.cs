namespace Marrowvale.Game.Runtime.Saves.Records;

/// <summary>A saved switch.</summary>
public class BoolMicroSaveData : StateMicroSaveData
{
    public bool ValueB;
}
