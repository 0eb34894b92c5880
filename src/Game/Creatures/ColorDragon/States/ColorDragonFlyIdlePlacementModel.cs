/*
 * Keeps a hovering dragon on ColorDragonLogic's auto-fly list from Construct to Destruct.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A dragon hovering where it was let go.</summary>
public class ColorDragonFlyIdlePlacementModel : DragonIdleStandingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        ColorDragonLogic.Instance?.RegisterAutoFly(m_Parent);
    }

    public override void Destruct()
    {
        base.Destruct();
        ColorDragonLogic.Instance?.UnregisterAutoFly(m_Parent);
    }

    /// <summary>
    /// Doesn't call the base: it takes the current local position, then registers the depth, if
    /// there is one, with the leviathating flag set.
    /// </summary>
    public override void RegisterToOrdering()
    {
        m_LocalPosition = GetTransform().LocalPosition;
        OwnDepth?.RegisterToOrdering(leviathating: true);
    }
}
