namespace Marrowvale.Content.Characters;

/// <summary>The top of a bed. Folded clothes lie there like anything else.</summary>
internal sealed class Quilt : SnapperHolderAnySnapper
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.Node.Has<Clothes>() || base.CanSnapOnlyObjectTest(snapper);

    public static void Cover(Thing blanket, float widest) =>
        blanket.AddHolder<Quilt>(quilt => quilt.m_AcceptableWidth = widest, new() { m_SnapSound = DropSounds.Clothes });
}
