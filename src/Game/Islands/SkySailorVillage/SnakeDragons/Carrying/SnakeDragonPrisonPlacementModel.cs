namespace Marrowvale.Game.Islands.SkyVillage.SnakeDragons.Carrying;

/// <summary>The snake dragon drops a grown-up into its cage.</summary>
public class SnakeDragonPrisonPlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public const string Clip = "Prison";

    public SnakeDragonPrisonPlacementModel() => m_IniAnimationName = Clip;
}
