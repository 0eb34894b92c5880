namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The fall of a chick, which never lands on a ship.</summary>
public class VikingsChickenPostDragPlacementModel : StandardGravityPlacementModel
{
    protected override GravityManager.GravityFinalPosition FindLanding() =>
        GetFallPositionNoShip(this, m_Parent.Get<DynamicObject>(), leviathan: false);
}
