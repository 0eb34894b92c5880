namespace Marrowvale.Game.Islands.Castle;

/// <summary>The cannon's muzzle: what goes in while the barrel is raised is fired.</summary>
public class CannonSnapperHolder : SnapperHolder
{
    public CannonAnimator m_Animator = null!;

    public override bool CanSnap(Snapper snapper) =>
        !m_Animator.IsBusy() && m_Animator.IsReadyToFire() && base.CanSnap(snapper);

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        m_Animator.Anim_Start();
        this.EnableBodiesBelow(snapper.Node, false);
    }
}
