namespace Marrowvale.Game.Features;

/// <summary>A sticker under the finger, which leaves the island's camera alone.</summary>
public class StickerDraggingPlacementModel : StandardDraggingPlacementModel
{
    public override void InputActionStay(Vec2 worldPos)
    {
        m_LastPosition = worldPos;
        ProcessMovement(worldPos, instant: false);
        RefreshOwnBodies();
        Run<InteractableObject>(part => part.ActionStay(worldPos));
    }
}
