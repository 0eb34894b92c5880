namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hen, goose or duck, who leads her chicks by noting on the walking area where she is.</summary>
public class VikingsChickenBehaaviourModel : PrimitiveCharacterBehaviourModel, IPathWalker
{
    public VikingsChickenType m_Type;

    public override void OnCreate()
    {
        base.OnCreate();
        Add(PlacementStates.InputDown, typeof(VikingsChickenDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(VikingsChickenIdlePlacementModel));
    }

    public VikingsChickenType GetChickenType() => m_Type;
}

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

/// <summary>A hen at rest, whose chicks gather round unless she stands where they must not go.</summary>
public class VikingsChickenIdlePlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        if (OwnDepth.IsOnChickenGround())
        {
            Publish(true);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        Publish(false);
    }

    private void Publish(bool set) =>
        GroundPath
            .Instance.OrNull()
            ?.SetIdlePosition(set, ((IPathWalker)m_Parent).GetChickenType(), GetTransform().Position.XY);
}
