using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The green hand's palm: it takes pots of paint, and tosses other big things onto the bank.</summary>
public class GardensGreenHandSH : KeyLegSH
{
    public const string HintKey = "GardenGreenHandHint";

    private const float LowestThrow = 1;
    private const float HighestThrow = 2;

    public GreenHandCenter m_Center = null!;

    /// <summary>Where thrown things land.</summary>
    public PhysicsBody m_DropPos = null!;

    private bool snapToThrowOut;

    public override bool CanSnap(Snapper snapper)
    {
        // Another holder may win the thing, so an earlier answer must not linger.
        snapToThrowOut = false;
        if (m_ConcurentSnapperHolders.Append(this).Any(holder => holder.GetAnySnappedSnapper() != null))
        {
            return false;
        }
        return base.CanSnap(snapper) || (snapToThrowOut = snapper.Node.Has<ArmsUpMount>());
    }

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        if (snapToThrowOut)
        {
            ThrowOut();
            return;
        }
        HintsManager.Instance.FinalizeKey(HintKey);
        snapper.Run<Acrylics>(pot => m_Center.Colorify(pot.GetColor()));
    }

    public override void ForcedRelease(Snapper snapper)
    {
        Release(snapper);
        var toBank = new ObjectDropPlacementModelParams(
            m_DropPos.GetRandomPoint(),
            Rng.Range(LowestThrow, HighestThrow)
        );
        ForceState(snapper, PlacementStates.Drop, toBank);
    }

    /// <summary>A pot is as good as used. Anything else is the child's, and is saved in the palm to be thrown later.</summary>
    public override void PreSave()
    {
        if (snapToThrowOut)
        {
            ThrowOut();
        }
        else if (GetAnySnappedSnapper() is { } held && held.Node.Has<Acrylics>())
        {
            SceneObjectHelper.SafeDestroyObject(held.Node, immediate: true);
        }
    }

    public void DropHeldObj() => m_Center.DropAway();

    public void ForceDropHeldObj()
    {
        if (GetAnySnappedSnapper() is { } held)
        {
            held.Node.EnableBodies(true, GreenHandCenter.ThrowKey);
            ForcedRelease(held);
        }
    }

    private void ThrowOut()
    {
        DropHeldObj();
        snapToThrowOut = false;
    }
}
