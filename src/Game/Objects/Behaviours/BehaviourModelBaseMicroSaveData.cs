namespace Marrowvale.Game.Objects;

/// <summary>The saved state name of an object, with whatever its placement model keeps.</summary>
public class BehaviourModelBaseMicroSaveData : StateMicroSaveData
{
    public string Model = "";
    public string ModelParameters = "";
}
