namespace Marrowvale.Game.Creatures;

/// <summary>A dragon's paws as a holder, from which a thing hangs upright.</summary>
public class ColorDragonHands : SnapperHolder
{
    private const float Drop = 0.4f;

    public ColorDragonHandsAnimator m_Animator = null!;

    public override void OnCreate()
    {
        m_SnapTransforms = [Node];
        base.OnCreate();
    }

    public override void OnLateFrame() => Node.Angles = Vec3.Zero;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Animator.LockOnHold(true);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Animator.LockOnHold(false);
    }

    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect)
    {
        var bottom = snapper.Get<ObjectBottom>()!;
        var top = bottom.GetOffset(ObjectBottomType.Ground) + Vec3.Up * (bottom.m_DrawnHeight + Drop);
        var target = new StandardMountSnapPlacementModelParams(Node, -top, Vec3.Zero, Vec3.One, () => { });
        ForceState(snapper, PlacementStates.MountSnap, target);
        snapper.Run<CharacterAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Idle));
        return true;
    }
}
