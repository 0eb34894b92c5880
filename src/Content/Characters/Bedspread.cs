namespace Marrowvale.Content.Characters;

/// <summary>Things lie on it, but hats, glasses and moustaches that are let go on a sleeper's head are put on.</summary>
internal class Bedspread : SnapperHolderAnySnapper
{
    private const float AroundHead = 0.5f;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper) && !IsForSleeper(snapper.Node);

    private bool IsForSleeper(Node thing) =>
        thing.Get<Mount>() is HatMount or FaceMount or MouthMount
        && Faces.DrawnArea(thing).Center is var middle
        && GetParentObject()!
            .Node.GetAllBelow<CharacterBase>()
            .Any(sleeper =>
                Faces.HeadOf(sleeper.Node) is { } head && Faces.DrawnArea(head).Grown(AroundHead).Contains(middle)
            );
}
