namespace Marrowvale.Game.Objects;

/// <summary>Given on the spot to a touchable part that has no states of its own, to pass it the finger.</summary>
public class StandardPassInputBehaviourModel : BehaviourModelBase
{
    public StandardPassInputBehaviourModel() => Add(PlacementStates.InputDown, typeof(StandardPassInputPlacementModel));

    public override StateMicroSaveData? GetState() => null;
}
