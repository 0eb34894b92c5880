namespace Marrowvale.Game.Islands.Castle;

/// <summary>The forge's hearth: the bed of coals on which metal is heated.</summary>
public class KalveSH : Kaitlente
{
    private const float HissVolume = 0.3f;

    /// <summary>It goes by tags and names like any holder, and not by the hot plate's rule.</summary>
    public override bool CanSnapOnlyObjectTest(Snapper snapper) => IsListed(snapper);

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        if (snapper.Node.Tag == Metal.Tag)
        {
            snapper.Node.PlaySound(CastleSounds.Floor3.KalveMetalHeating, 0, new Volume(HissVolume));
        }
    }
}
