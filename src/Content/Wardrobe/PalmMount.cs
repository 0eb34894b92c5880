namespace Marrowvale.Content.Wardrobe;

/// <summary>On a hand, a creature looks at whoever holds it. The other way round, its tail would hide their face.</summary>
internal sealed class PalmMount : ArmsUpMount
{
    /// <summary>For a creature whose head reaches further than its tail.</summary>
    public bool m_LooksAway;

    public override void SetPlacementOnMounted(CharacterTrigger trigger)
    {
        Run<FlipObjectDragger>(dragger => dragger.SetFlip(m_LooksAway));
        base.SetPlacementOnMounted(trigger);
    }
}
