namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A duckling, which runs for fish instead of seeds.</summary>
public class DuckSlaveBehaviourModel : ChickenSlaveBehaviourModel
{
    public override bool FoodTest(FoodParameters food) => food.Name.Contains("Fish", StringComparison.Ordinal);
}
