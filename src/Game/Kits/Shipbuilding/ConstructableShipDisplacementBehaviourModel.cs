namespace Marrowvale.Game.Kits;

/// <summary>Takes the touches of an unfinished ship, which only rattles in its chains.</summary>
public class ConstructableShipDisplacementBehaviourModel : StandardStaticBehaviourModel
{
    /// <summary>The station's clutch systems are below this node.</summary>
    public Node m_ClutchTransform = null!;

    /// <summary>One for all touches, since a paused loop is never removed.</summary>
    private AudioElement? m_Chains;

    public ConstructableShipDisplacementBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(ConstructableShipDisplacementInputPlacementModel));
        Add(PlacementStates.PostDrag, typeof(ConstructableShipDisplacementPostDragPlacementModel));
    }

    public Node GetClutchTransform() => m_ClutchTransform;

    public void DragClutchesAlong() =>
        StaticRunChilds<ShipCompositorClutchSystem>(GetClutchTransform(), static system => system.SyncToShipInstant());

    /// <summary>A clank, and the loop of the chains, playing.</summary>
    public AudioElement? StartRattling()
    {
        Node.PlaySound(CastleSounds.ChestOpen);
        m_Chains ??= Node.PrepareLoop(VikingSounds.ChainsRattle);
        m_Chains?.Pause(false);
        return m_Chains;
    }
}
