namespace Marrowvale.Game.Objects;

/// <summary>An object rising and sinking slowly on a cloud.</summary>
public class StandardIdleCloudsPlacementModel : StandardIdleOceanPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        m_WaterClass.SetSpeed(1);
    }
}
