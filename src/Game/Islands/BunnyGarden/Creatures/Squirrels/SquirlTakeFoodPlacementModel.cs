namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A squirrel fetches a pine cone, to eat it on the spot.</summary>
public class SquirlTakeFoodPlacementModel : HogTakeFruitPlacementModel
{
    public override void TakeTargetEnd()
    {
        base.TakeTargetEnd();
        if (!m_Destructed)
        {
            m_Parent.CreatePlacementModel(SquirlBehaviourModel.EatFood, "", new SquirlEatFoodParams(m_Target!));
        }
    }
}
