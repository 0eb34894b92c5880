namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The jets that cover things in foam.</summary>
public class VikingsWaterStreamsSoaping : VikingsWaterStreamsWashing
{
    public TubeSoap m_Soap = null!;

    protected override BathTool Tool => m_Soap;
}
