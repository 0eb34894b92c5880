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
