namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The fall of a ground drill that has been let go, with or without somebody holding on.</summary>
public class DrillToolStandardGravityPlacementModel : StandardGravityPlacementModel
{
    public override void Construct()
    {
        if (!((DrillBehaviourModel)m_Parent).TryFallWithCharacter())
        {
            base.Construct();
        }
    }
}
