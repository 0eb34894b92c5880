namespace Marrowvale.Game.Creatures;

/// <summary>A dragon coming down, which counts as standing already.</summary>
public class ColorDragonGravityPlacementModel : StandardGravityPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        ColorDragonLogic.Instance?.RegisterStanding(m_Parent);
    }

    public override void Destruct()
    {
        base.Destruct();
        ColorDragonLogic.Instance?.UnregisterStanding(m_Parent);
    }
}
