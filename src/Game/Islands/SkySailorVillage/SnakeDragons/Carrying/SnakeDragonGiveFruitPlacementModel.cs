namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon picks a fruit and puts it in somebody's hand.</summary>
public class SnakeDragonGiveFruitPlacementModel : SnakeDragonTakeAndGivePlacementModelBase
{
    public SnakeDragonGiveFruitPlacementModel() => m_TakeAnimationName = SnakeDragonEatFruitPlacementModel.Clip;

    public override bool IsObjectStillAvailable() => true;

    public override void SnapObject()
    {
        var fruit = Dragon.GetFruitCreator().CreateObject();
        Errand.Object = fruit.Get<DynamicObject>();
        Errand.ObjectComponent = fruit.Get<ArmsUpMount>();
        base.SnapObject();
    }
}
