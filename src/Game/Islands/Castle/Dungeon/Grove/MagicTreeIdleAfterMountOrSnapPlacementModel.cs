namespace Marrowvale.Game.Islands.Castle;

/// <summary>The magic tree sits in a holder, where its magic works only if the place is marked for it.</summary>
public class MagicTreeIdleAfterMountOrSnapPlacementModel : CharacterIdleAfterMountOrSnapPlacementModel, IMagicTreeRest
{
    private bool m_Locked;

    private MagicTreeBehaviourModel Tree => (MagicTreeBehaviourModel)m_Parent;

    public override void Construct()
    {
        if (GetTransform().GetAllAbove<MagicTreePlaceMarker>(includeInactive: true).Length > 0)
        {
            Tree.SetWarp(true);
        }
        base.Construct();
    }

    public override void Destruct()
    {
        Tree.SetWarp(false);
        base.Destruct();
    }

    public override void RefreshActionAnimation()
    {
        if (!m_Locked)
        {
            base.RefreshActionAnimation();
        }
    }

    public void Lock(bool l) => Tree.LockFor(this, m_Locked = l);
}
