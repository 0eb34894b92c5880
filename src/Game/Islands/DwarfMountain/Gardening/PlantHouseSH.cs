namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Holds a plant house's flower; once that is picked, the soil is dry again.</summary>
public class PlantHouseSH : SnapperHolderNoSnap
{
    public PlantHouseLC m_LiquidContainer = null!;

    /// <summary>The sprout that shows while there is no flower.</summary>
    public Node? m_FlowerSmall;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        snapper.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_FlowerSmall.OrNull()?.SetActive(false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_LiquidContainer.Fill(0, m_LiquidContainer.GetColor(), null);
        m_FlowerSmall.OrNull()?.SetActive(true);
    }
}
