namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon drops a grown-up into its cage.</summary>
public class SnakeDragonPrisonPlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public const string Clip = "Prison";

    public SnakeDragonPrisonPlacementModel() => m_IniAnimationName = Clip;
}
