namespace Marrowvale.Game.Islands.Castle;

/// <summary>The magic tree stands on the ground, ready for a touch on its crown.</summary>
public class MagicTreeIdleStandingPlacementModel : CharacterIdleStandingPlacementModel, IMagicTreeRest
{
    private bool m_Locked;

    private MagicTreeBehaviourModel Tree => (MagicTreeBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        Tree.SetWarp(true);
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
