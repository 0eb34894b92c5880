/*
 * Keeps the object registered with ColorDragonLogic, if there is an instance, for as long as it
 * rests in this state.
 */
namespace Marrowvale.Game.Objects;

/// <summary>A floating object hovering in place.</summary>
public class StandardIdleLeviathatingPlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        ColorDragonLogic.Instance?.RegisterAutoFly(m_Parent);
    }

    public override void Destruct()
    {
        ColorDragonLogic.Instance?.UnregisterAutoFly(m_Parent);
        base.Destruct();
    }

    public override void RegisterToOrdering()
    {
        // The base method is not called, so the spot that RefreshByLocalPosition and
        // MoveToLocalPosition restore must be saved here.
        m_LocalPosition = GetTransform().LocalPosition;
        OwnDepth?.RegisterToOrdering(leviathating: true);
    }
}
