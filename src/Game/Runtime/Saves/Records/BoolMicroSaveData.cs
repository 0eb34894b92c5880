namespace Marrowvale.Game.Runtime;

/// <summary>A saved switch.</summary>
public class BoolMicroSaveData : StateMicroSaveData
{
    public bool ValueB;
}
