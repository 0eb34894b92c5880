/*
 * Passes each finger event to the selectors below it, and turns movement between two calls into
 * scrolling. Lifting the finger hands the parent over to the idle ground model.
 */
namespace Marrowvale.Game.Scene;

/// <summary>A finger on a selector's panel: the panel stays, and its row scrolls.</summary>
public class UniversalSelectorDraggingPlacementModel : StandardDynamicPlacementModel
{
    private Vec3 m_StartDragPosition;

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        RunChilds<UniversalSelectorBase>(selector => selector.ActionDown(worldPos, index));
        m_StartDragPosition = worldPos;
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        RunChilds<UniversalSelectorBase>(selector => selector.ActionStay(worldPos));
        ProcessMovement(worldPos);
    }

    public override void InputActionUp(Vec2 worldPos)
    {
        RunChilds<UniversalSelectorBase>(selector => selector.ActionUp(worldPos));
        m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
    }

    public virtual void ProcessMovement(Vec3 position)
    {
        // The start position is renewed on each call, so this is only the movement since the last
        // one: going from 2 to 5 and then 6 gives 3 and then 1, before scaling.
        var step = (position - m_StartDragPosition) * CameraControll.Instance.GetOrthoFinalScale();
        m_StartDragPosition = position;
        RunChilds<UniversalSelectorBase>(selector => selector.WindowDisplace(-step.X, -step.Y));
    }
}
