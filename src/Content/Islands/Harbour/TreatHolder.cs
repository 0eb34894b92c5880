namespace Marrowvale.Content.Islands.Harbour;

/// <summary>A pail hangs beside its owner, so it leaves alone the costumes that are meant for them.</summary>
internal sealed class TreatHolder : UnlimitedAnySnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper) && snapper.Node.Tag != Outfits.Tag;
}
