/*
 * Empties the frying pan when it is hung on a holder whose transform name is HookMark, and
 * switches off the body of its inner holder. Taking it off that hook switches the body on again;
 * other holders change nothing.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The frying pan: on a wall hook it tips out its food, and takes none until it is taken down.</summary>
public class KeptuveSnapper : SnapperHeating
{
    public const string HookMark = "SHTransKabliukas";

    public SnapperHolder m_InnerSH = null!;
    public PhysicsBody m_PhysicsBodySH = null!;

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        if (IsHook(snapperHolder))
        {
            DropObjects();
            m_PhysicsBodySH.EnableBy(false, this.HashKey());
        }
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        if (IsHook(sh))
        {
            // The key must equal the one used in OnSnappedSilent, so that this call undoes the
            // pan's own switching off.
            m_PhysicsBodySH.EnableBy(true, this.HashKey());
        }
    }

    public void DropObjects()
    {
        foreach (var food in m_InnerSH.GetSnappedSnappers().OfType<Snapper>())
        {
            // Food leaves the holder first and only then gets its PostDrag placement, as if a
            // finger had let go of it.
            m_InnerSH.Release(food);
            food.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
        }
    }

    private static bool IsHook(SnapperHolder holder) => holder.GetSnapperHolderTransformName() == HookMark;
}
