namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of a feather, which glides down instead of dropping.</summary>
public class FederBehaviourModel : StandardDynamicBehaviourModel
{
    /// <summary>The picture, which sways.</summary>
    public Node m_Model = null!;

    public FederBehaviourModel() => Add(PlacementStates.PostDrag, typeof(FadeGravityPlacementModel));

    public Node GetModel() => m_Model;
}
