namespace Marrowvale.Game.Characters;

/// <summary>A character rising and sinking slowly in a cloud.</summary>
public class CharacterIdleCloudsPlacementModel : CharacterIdleOceanPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        m_WaterClass.SetSpeed(1);
    }
}
