namespace Marrowvale.Game.Islands.Castle;

/// <summary>The states of the magic tree, whose crown starts the magic while it stands and is a handle otherwise.</summary>
public class MagicTreeBehaviourModel : CharacterBehaviourModel
{
    private const string BodyKey = "warp";

    public PhysicsBody m_HeadNormalBody = null!;
    public PhysicsBody m_HeadWarpBody = null!;

    private bool m_Warp;

    public MagicTreeBehaviourModel()
    {
        Add(PlacementStates.IdleGround, typeof(MagicTreeIdleStandingPlacementModel));
        Add(PlacementStates.IdleAfterMount, typeof(MagicTreeIdleAfterMountOrSnapPlacementModel));
        Add(PlacementStates.IdleAfterSnap, typeof(MagicTreeIdleAfterMountOrSnapPlacementModel));
    }

    public override void PostLoad()
    {
        base.PostLoad();
        SetWarp(m_Warp);
    }

    public void SetWarp(bool w)
    {
        m_Warp = w;
        m_HeadNormalBody.OrNull()?.EnableBy(!w, BodyKey);
        m_HeadWarpBody.OrNull()?.EnableBy(w, BodyKey);
    }

    /// <summary>Takes or gives up the lock on behalf of one of its resting states.</summary>
    internal void LockFor(PlacementModelBase state, bool locked) =>
        _ = locked ? LockBySession(state.HashKey()) : UnLockBySession(state.HashKey());
}
