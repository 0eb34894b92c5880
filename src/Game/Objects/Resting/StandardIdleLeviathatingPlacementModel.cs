namespace Marrowvale.Game.Objects.Resting;

/// <summary>A floating object hovering in place.</summary>
public class StandardIdleLeviathatingPlacementModel : StandardIdlePlacementModel
{
    public override void RegisterToOrdering()
    {
        m_LocalPosition = GetTransform().LocalPosition;
        OwnDepth?.RegisterToOrdering(leviathating: true);
    }
}
