namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hedgehog's back, on which it carries fruit.</summary>
public class HogSnapperHolder : SnapperHolder
{
    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        Run<HogBehaviourModel>(hog =>
        {
            hog.SetReleaseTime();

            // A hedgehog that sits in a basket stays there: at rest on the ground, it would not move with the basket.
            if (GetAnySnappedSnapper() == null && hog.GetCurModelType() != PlacementStates.IdleAfterSnap)
            {
                hog.CreatePlacementModel(PlacementStates.IdleGround);
            }
        });
    }

    /// <summary>A clip's event: what it carries is eaten up.</summary>
    public void DestroySnappers()
    {
        foreach (var snapper in GetSnappedSnappers().OfType<Snapper>())
        {
            ForcedRelease(snapper);
            SceneObjectHelper.SafeDestroyObject(snapper.GetParentObject()!.Node);
        }
    }
}

/// <summary>A hollow into which the child can put a hedgehog straight to rest.</summary>
public class HogTreeSnapperHolder : SnapperHolder
{
    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect) =>
        snapper.MoveIn(parent, AnimalStates.HomeIdle);
}
