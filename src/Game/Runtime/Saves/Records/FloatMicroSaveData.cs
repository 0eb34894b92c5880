namespace Marrowvale.Game.Runtime.Saves.Records;

/// <summary>A saved amount.</summary>
public class FloatMicroSaveData : StateMicroSaveData
{
    public float ValueF;
}
