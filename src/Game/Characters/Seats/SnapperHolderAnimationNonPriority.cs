namespace Marrowvale.Game.Characters;

/// <summary>A seat that is only offered when the better ones beside it will not have the guest.</summary>
public class SnapperHolderAnimationNonPriority : SnapperHolderAnimation
{
    public SnapperHolderAnimation[] m_PrioritySnappers = [];

    public override bool CanSnap(Snapper snapper) =>
        Array.FindAll(m_PrioritySnappers, seat => seat.CanSnap(snapper)).Length == 0 && base.CanSnap(snapper);

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        RestBees(snapper);
    }
}
