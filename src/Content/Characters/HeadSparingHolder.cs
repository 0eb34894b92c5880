namespace Marrowvale.Content.Characters;

/// <summary>Takes anything, but hats, glasses and moustaches that are let go on the head of somebody in it are put on.</summary>
internal class HeadSparingHolder : SnapperHolderAnySnapper
{
    private const float AroundHead = 0.5f;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper) && !IsForHead(snapper.Node);

    private bool IsForHead(Node thing) =>
        thing.Get<Mount>() is HatMount or FaceMount or MouthMount
        && Faces.DrawnArea(thing).Center is var middle
        && GetParentObject()!
            .Node.GetAllBelow<CharacterBase>()
            .Any(somebody =>
                Faces.HeadOf(somebody.Node) is { } head && Faces.DrawnArea(head).Grown(AroundHead).Contains(middle)
            );
}
