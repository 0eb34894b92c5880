namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The states of a box under which somebody hides.</summary>
public class DiamondBoxBehaviourModel : StandardDynamicBehaviourModel
{
    /// <summary>The key under which the hiding place is registered.</summary>
    public string m_ObjectKey = "";

    public DiamondBoxBehaviourModel() => Add(PlacementStates.InputDown, typeof(DiamondBoxDraggingPlacementModel));

    public string GetKey() => m_ObjectKey;
}
