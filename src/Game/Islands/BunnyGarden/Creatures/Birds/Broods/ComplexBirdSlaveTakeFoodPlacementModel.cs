/*
 * Reserves food within the chick's range, flies to a point 0.3 to one side of it and moves on to
 * EatFood. The reservation is tested before each step of the flight, and losing it interrupts the
 * state. Normal arrival and instant finish share Finalization, which turns the chick, pecks up the
 * food and changes the state.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick reserves a piece of food, flies to one side of it and pecks it up.</summary>
public class ComplexBirdSlaveTakeFoodPlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const float Beside = 0.3f;

    private static readonly Vec2 Tolerance = new(0.01f, 0.05f);

    private bool _fromRight;

    private bool HasFood => m_Target != null && FoodHub.Instance.IsFoodReserveValid(m_Parent);

    public override void Construct()
    {
        if (this.Chick().ReserveFood() is not { } food)
        {
            Interupt(null);
            return;
        }
        m_Target = food;
        // Drawn once per flight, because the goal and the final facing both depend on it; a new
        // draw per call would let the goal jump by 0.6.
        _fromRight = Rng.Range(0, 1000) < 500;
        ZigZagConstruct();
        this.Animate(AnimalSteps.RunClip);
    }

    public override Vec3 GetRandomPoint() => m_Target.Position + Vec3.Right * (_fromRight ? Beside : -Beside);

    public override void LimitPosition() { }

    public override void FixedUpdate()
    {
        if (!HasFood)
        {
            Interupt(null);
            return;
        }
        base.FixedUpdate();
        var miss = Vectors.AbsVector(m_Position - GetRandomPoint());
        if (miss.X < Tolerance.X && miss.Y < Tolerance.Y && this.IsOnCurrentFloor())
        {
            Finalization();
        }
    }

    public override void InstantFinalization()
    {
        if (!HasFood || !this.IsOnCurrentFloor())
        {
            return;
        }
        Finalization();
        // The save may have passed the food already, and must not find it half eaten.
        m_Target.Get<BehaviourModelBase>()?.InstantFinalization();
        // Comes last because Finalization has to create the EatFood state before it can be
        // finished in turn.
        FinalizeSuccessor();
    }

    private void Finalization()
    {
        this.Face(right: !_fromRight);
        this.PeckUp(m_Target);
        m_Parent.CreatePlacementModel(ComplexBirdSlaveBehaviourModel.EatFood);
    }
}
