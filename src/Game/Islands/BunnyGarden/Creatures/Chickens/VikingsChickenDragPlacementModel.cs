/*
 * Keeps GroundPath informed of where a hen of a given chicken type is being dragged, from
 * Construct through each movement until Destruct clears the flag.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The drag of a hen, whose chicks run along below her.</summary>
public class VikingsChickenDragPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Publish(true);
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        // The base call goes first, so the published position includes any move it makes.
        base.ProcessMovement(mousePosition, instant);
        Publish(true);
    }

    public override void Destruct()
    {
        base.Destruct();
        Publish(false);
    }

    private void Publish(bool set) =>
        GroundPath
            .Instance.OrNull()
            ?.SetDragPosition(set, ((IPathWalker)m_Parent).GetChickenType(), GetTransform().Position.XY);
}
