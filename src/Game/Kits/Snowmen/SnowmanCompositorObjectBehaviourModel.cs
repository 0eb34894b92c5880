namespace Marrowvale.Game.Kits;

/// <summary>The states of a snowman's part: a real one leaves a ghost behind when it is lifted, and a ghost fades.</summary>
public class SnowmanCompositorObjectBehaviourModel : CompositorObjectBehaviourModel
{
    public override void OnCreate()
    {
        base.OnCreate();
        if (Get<CompositorObjectTypeBase>()?.IsTemplatePart() == true)
        {
            Add(PlacementStates.PostDrag, typeof(SnowmanCompositorFadeAndDestroyPlacementModel));
        }
        else
        {
            Add(PlacementStates.InputDown, typeof(SnowmanCompositorInputPlacementModel));
        }
    }
}
