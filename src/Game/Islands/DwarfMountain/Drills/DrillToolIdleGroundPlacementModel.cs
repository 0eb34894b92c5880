namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A ground drill at rest, which goes to work if somebody holds on.</summary>
public class DrillToolIdleGroundPlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        if (((DrillBehaviourModel)m_Parent).IsCharacterSnapped())
        {
            m_Parent.CreatePlacementModel(DrillBehaviourModel.DrillIdle);
            return;
        }

        base.Construct();
    }
}
