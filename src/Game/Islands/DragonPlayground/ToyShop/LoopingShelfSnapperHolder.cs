namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A shelf of the shop, which takes nothing back and shuts the glass when a toy leaves it.</summary>
public class LoopingShelfSnapperHolder : SnapperHolder
{
    public Node? m_TopThreshold;
    public Node? m_BotThreshold;
    public bool m_LockSH = true;

    public override bool CanSnap(Snapper snapper) => !m_LockSH && base.CanSnap(snapper);

    public override bool CanSnapOnlyObjectTest(Snapper snapper) => true;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        this.LeaveOnlyTouch(snapper.GetAllBelow<PhysicsBody>(includeInactive: true));
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        GetAbove<DShopManager>(includeInactive: true)?.CloseShop(fast: false);
        this.EnableBodiesBelow(snapper.Node, true);
    }
}
