namespace Marrowvale.Game.Characters;

/// <summary>A hanger: it takes only outfits, and shows them unfolded.</summary>
public class ClothesSnapperHolder : SnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper) && snapper.Node.Has<Clothes>();

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Run<Clothes>(outfit => outfit.EnablePackedObject(false));
    }
}
