namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon lifts a child to the top of the tree.</summary>
public class SnakeDragonSmallTreePlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public const string Clip = "SmallTree";

    public SnakeDragonSmallTreePlacementModel() => m_IniAnimationName = Clip;

    public override void PlayExpresionForObject(DynamicObject thing) => React(thing, ExpressionType.Laugh);
}
