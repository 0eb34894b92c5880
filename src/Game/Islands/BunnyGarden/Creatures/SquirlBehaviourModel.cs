namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a squirrel, which eats pine cones and rests on its bough (the home) and in its hollow (the house).</summary>
public class SquirlBehaviourModel : HogBehaviourModel
{
    public const string HouseIn = "HouseIn";
    public const string HouseIdle = "HouseIdle";
    public const string HouseOut = "HouseOut";
    public const string EatFood = "EatFood";

    public SquirlBehaviourModel()
    {
        Add(AnimalStates.IdleGroundAlt, typeof(SquirlDecisionIdlePlacementModel));
        Add(AnimalStates.Home, typeof(SquirlHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(SquirlHomeIdlePlacementModel));
        Add(AnimalStates.HomeOut, typeof(SquirlHomeOutPlacementModel));
        Add(HouseIn, typeof(SquirlHouseInPlacementModel));
        Add(HouseIdle, typeof(SquirlHouseIdlePlacementModel));
        Add(HouseOut, typeof(SquirlHouseOutPlacementModel));
        Add(AnimalStates.TakeFruit, typeof(SquirlTakeFoodPlacementModel));
        Add(AnimalStates.RandomPoint, typeof(SquirlRandomPointPlacementModel));
        Add(EatFood, typeof(SquirlEatFoodPlacementModel));
    }

    public SquirlHome Tree => (SquirlHome)GetHome()!;

    public override AutomaticsGardensHome? GetHome() =>
        m_Home = m_Home.OrNull() ?? AutomaticsGardensHome.First<SquirlHome>();

    public override bool FoodTest(FoodParameters food) => RegistratorNamesAndIds.TruncateId(food.Name) == Pinecone;

    public bool SeesPinecone() => SeesFood(FoodTest);
}
