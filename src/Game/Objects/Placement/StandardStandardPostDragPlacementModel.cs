namespace Marrowvale.Game.Objects;

/// <summary>The base of "PostDrag" states, which take offers for the object that was just released.</summary>
public class StandardStandardPostDragPlacementModel : StandardDynamicPlacementModel
{
    public StandardStandardPostDragPlacementModel() => m_PostDragResolver = new PostDragResolver();
}
