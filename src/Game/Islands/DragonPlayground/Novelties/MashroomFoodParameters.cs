namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>What the mushroom is to a mouth that eats it.</summary>
public class MashroomFoodParameters : FoodParameters;
