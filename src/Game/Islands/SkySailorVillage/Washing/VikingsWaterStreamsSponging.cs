namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The jets that rinse foam and dirt off.</summary>
public class VikingsWaterStreamsSponging : VikingsWaterStreamsWashing
{
    public TubeSponge m_Sponge = null!;

    protected override BathTool Tool => m_Sponge;
}
