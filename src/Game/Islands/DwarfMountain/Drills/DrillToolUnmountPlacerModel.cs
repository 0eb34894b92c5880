namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The fall of a ground drill that has been knocked out of somebody's arms.</summary>
public class DrillToolUnmountPlacerModel : StandardForcedUnmountPlacementModel
{
    public override void Construct()
    {
        if (!((DrillBehaviourModel)m_Parent).TryFallWithCharacter())
        {
            base.Construct();
        }
    }
}
