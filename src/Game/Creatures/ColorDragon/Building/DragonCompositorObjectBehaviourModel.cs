namespace Marrowvale.Game.Creatures;

/// <summary>The states of a dragon's part: a real one leaves a ghost behind when it is lifted, and a ghost fades.</summary>
public class DragonCompositorObjectBehaviourModel : CompositorObjectBehaviourModel
{
    public override void OnCreate()
    {
        base.OnCreate();
        if (Get<DragonObjectType>()!.IsTemplatePart())
        {
            Add(PlacementStates.PostDrag, typeof(DragonCompositorFadeAndDestroyPlacementModel));
        }
        else
        {
            Add(PlacementStates.InputDown, typeof(DragonCompositorInputPlacementModel));
        }
    }
}
