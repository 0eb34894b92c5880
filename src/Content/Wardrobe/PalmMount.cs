namespace Marrowvale.Content.Wardrobe;

/// <summary>Holds a creature on a hand so that it looks at the holder, whose face its tail would hide.</summary>
internal sealed class PalmMount : ArmsUpMount
{
    /// <summary>Set for a creature whose head reaches further than its tail.</summary>
    public bool m_LooksAway;

    public override void SetPlacementOnMounted(CharacterTrigger trigger)
    {
        Run<FlipObjectDragger>(dragger => dragger.SetFlip(m_LooksAway));
        base.SetPlacementOnMounted(trigger);
    }
}
