namespace Marrowvale.Game.Props;

/// <summary>Lets a present be put into a holder, where a touch on its ribbon takes the whole box.</summary>
public class GiftBoxSnapper : Snapper
{
    /// <summary>The ribbon's body.</summary>
    public PhysicsBody m_ExplodeCollider = null!;

    private Node? m_NormalColliderRoot;

    public override void OnCreate()
    {
        base.OnCreate();
        m_NormalColliderRoot = m_ExplodeCollider.GetRoot();
    }

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        m_ExplodeCollider.SetRoot(GetParentObject()!.Node);
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        m_ExplodeCollider.SetRoot(m_NormalColliderRoot);
    }

    /// <summary>Authoring: takes the first round body below for the ribbon's.</summary>
    public void Find() => m_ExplodeCollider = GetBelow<PhysicsSingleCircle>()!;
}
