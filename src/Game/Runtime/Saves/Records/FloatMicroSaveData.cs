namespace Marrowvale.Game.Runtime;

/// <summary>A saved amount.</summary>
public class FloatMicroSaveData : StateMicroSaveData
{
    public float ValueF;
}
