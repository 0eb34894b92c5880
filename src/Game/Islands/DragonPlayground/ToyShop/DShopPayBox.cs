namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The shop's slot: it swallows a diamond and opens the glass.</summary>
public class DShopPayBox : SnapperHolderDestroy
{
    public DShopManager m_ShopManager = null!;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        !m_ShopManager.IsOpen() && snapper.Node.Has<Diamond>();

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        m_ShopManager.OpenShop(fast: false);
    }
}
