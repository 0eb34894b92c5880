namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of a wobbly piece of jelly, which can also be spat out.</summary>
public class JellyBehaviourModel : StandardDynamicBehaviourModel
{
    /// <summary>A fall with a sideways push.</summary>
    public const string PostDragInertion = "PostDragInertion";

    public JellyBehaviourModel()
    {
        Add(PostDragInertion, typeof(JellyInertedGravityPlacementModel));
        Add(PlacementStates.ShrinkDestroy, typeof(JellyShrinkAndDestroyPlacementModel));
    }
}
