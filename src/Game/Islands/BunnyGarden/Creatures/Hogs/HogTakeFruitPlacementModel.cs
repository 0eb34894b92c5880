namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hedgehog reserves a fruit, runs to it and takes it on its back.</summary>
public class HogTakeFruitPlacementModel : AutomaticsDynamicObjectPointPlacementModel
{
    public HogTakeFruitPlacementModel() => m_MoveSpeed = HogMovePlacementModel.TrotSpeed;

    private HogBehaviourModel Hog => (HogBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.RunClip);
    }

    public override PositionBase? GetTarget() =>
        Hog.GetHome() is { } home ? FoodHub.Instance.ReserveFood(Hog, home.m_FruitRange, FoodTest) : null;

    public override bool TargetStilExist() => m_Target != null && FoodHub.Instance.IsFoodReserveValid(Hog);

    public override void TakeTargetStart() => this.Animate("TakeFruit");

    public override void TakeTargetEnd()
    {
        // The child may have filled its back on the way, and it would wait by the fruit for ever.
        if (!Hog.HasFreeSpot || m_Target!.Get<Snapper>() is not { } fruit)
        {
            Interupt();
            return;
        }
        Run<SnapperHolder>(back => back.Snap(fruit));
    }

    public override PlacementModelBase? Interupt()
    {
        this.Animate(AnimalSteps.IdleClip);
        return m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt);
    }

    public virtual bool FoodTest(FoodParameters food) => Hog.FoodTest(food);
}
