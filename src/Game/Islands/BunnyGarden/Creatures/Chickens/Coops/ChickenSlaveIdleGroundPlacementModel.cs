namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The decision of a chick that only goes home if it can get there on foot.</summary>
public class ChickenSlaveIdleGroundPlacementModel : VikingsChickenChildAutoPlacementModel
{
    public override bool CanGoHome() => ((ChickenSlaveBehaviourModel)m_Parent).GetHome()?.IsGroundHome() == true;
}
