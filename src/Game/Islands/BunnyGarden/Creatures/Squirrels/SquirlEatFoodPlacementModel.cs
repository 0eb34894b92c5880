/*
 * Plays the eating clip while the mouth takes the food named in the parameters, and ends after 1.5
 * seconds. Construct switches processing on, and FixedUpdate then counts the time down. Finish,
 * which InstantFinalization shares, unlocks the parent and picks the next state by the floor the
 * squirrel is on.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The food that a squirrel is to eat.</summary>
public class SquirlEatFoodParams(PositionBase target) : PlacementModelBaseParams
{
    public readonly PositionBase m_Target = target;
}

/// <summary>A squirrel sits up and nibbles the pine cone in its paws.</summary>
public class SquirlEatFoodPlacementModel : StandardIdlePlacementModel
{
    private const float SwallowDelay = 2;

    private float _secondsLeft = 1.5f;

    public override void Construct()
    {
        base.Construct();
        this.Animate("EatFruit");
        SetProcessing(true);
        // With other parameters nothing reaches the mouth, but clip and countdown still run.
        if (m_Parameters is SquirlEatFoodParams { m_Target: var food })
        {
            // The food's own behaviour is brought to its end before the mouth gets it.
            food.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
            RunChilds<MouthEater>(mouth => mouth.EatFood(food.Node, SwallowDelay));
        }
    }

    public override void FixedUpdate()
    {
        _secondsLeft -= Clock.PhysicsDelta;
        if (_secondsLeft <= 0)
        {
            Finish();
        }
    }

    public override void InstantFinalization()
    {
        Finish();
        FinalizeSuccessor();
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    private void Finish()
    {
        m_Parent.UnLockForced();
        m_Parent.CreatePlacementModel(this.IsOnCurrentFloor() ? PlacementStates.PostDrag : PlacementStates.IdleGround);
    }
}
