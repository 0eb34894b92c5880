namespace Marrowvale.Game.Islands.Castle;

/// <summary>Takes the spices that are dropped into the small pot, and tints its soup with them.</summary>
public class MiniPuodasSpeciesSH : SnapperHolderDestroy
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.Get<FoodParameters>() is { m_IsSpices: true } && base.CanSnapOnlyObjectTest(snapper);

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        var spice = snapper.Get<FoodParameters>()!;
        GetParentObject()?.Run<LiquidContainer>(soup => soup.SetColor(spice.m_Color, 0.5f));
    }

    public override Node? PlayDefaultParticles(Node snapper) =>
        Soup.TintSplash(base.PlayDefaultParticles(snapper), GetParentObject()?.Node);
}
