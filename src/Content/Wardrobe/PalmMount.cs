namespace Marrowvale.Content.Wardrobe;

/// <summary>On a hand, a creature looks at whoever holds it. The other way round, its tail would hide their face.</summary>
internal sealed class PalmMount : ArmsUpMount
{
    public override void SetPlacementOnMounted(CharacterTrigger trigger)
    {
        Run<FlipObjectDragger>(dragger => dragger.SetFlip(false));
        base.SetPlacementOnMounted(trigger);
    }
}
