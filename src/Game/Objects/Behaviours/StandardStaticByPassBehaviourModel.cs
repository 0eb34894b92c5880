namespace Marrowvale.Game.Objects;

/// <summary>A fixed prop so large that a finger on it must still be able to scroll the view.</summary>
public class StandardStaticByPassBehaviourModel : StandardStaticBehaviourModel
{
    public StandardStaticByPassBehaviourModel() =>
        Add(PlacementStates.InputDown, typeof(StandardStaticByPassPlacementModel));
}
