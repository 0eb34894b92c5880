using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>It eats where the pine cone lay, and then hops out of the way of whoever sits behind it.</summary>
internal sealed class HoppingSquirrel : SquirlBehaviourModel
{
    public HoppingSquirrel() => Add(EatFood, typeof(Meal));

    private sealed class Meal : SquirlEatFoodPlacementModel
    {
        public override void FixedUpdate()
        {
            base.FixedUpdate();
            if (m_Parent.GetCurModel() is StandardGravityPlacementModel fall)
            {
                fall.HopAside();
            }
        }
    }
}
