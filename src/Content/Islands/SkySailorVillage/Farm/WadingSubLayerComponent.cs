namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>Lets a large animal wade in deep water, which comes up to its belly.</summary>
internal sealed class WadingSubLayerComponent : CharacterGroundSubLayerComponent
{
    private const float ShareOfLegs = 0.25f;

    protected override float Height => base.Height * ShareOfLegs;
}
