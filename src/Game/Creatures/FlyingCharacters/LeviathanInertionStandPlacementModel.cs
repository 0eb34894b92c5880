namespace Marrowvale.Game.Creatures;

/// <summary>A winged character on the ground, from where a call may rouse it.</summary>
public class LeviathanInertionStandPlacementModel : CharacterIdleStandingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        ColorDragonLogic.Instance?.RegisterStanding(m_Parent);
    }

    public override void Destruct()
    {
        ColorDragonLogic.Instance?.UnregisterStanding(m_Parent);
        base.Destruct();
    }
}
