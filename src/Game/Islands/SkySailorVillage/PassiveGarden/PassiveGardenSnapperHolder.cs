namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Holds a flower's seeds, and ends the flower with the last of them.</summary>
public class PassiveGardenSnapperHolder : SnapperHolder
{
    public PassiveGardenFlower m_Flower = null!;

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        snapper.Node.LocalScale = Vec3.One;
        if (GetAnySnappedSnapper() == null)
        {
            m_Flower.AutoDestroy();
        }
    }
}
