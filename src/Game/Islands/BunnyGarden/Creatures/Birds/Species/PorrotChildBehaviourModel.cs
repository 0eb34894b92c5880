/*
 * Gives parrot chicks a static brood list shared among themselves, and has them accept just two
 * kinds of nut.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A parrot chick, which comes for nuts.</summary>
public class PorrotChildBehaviourModel : BroodChickBehaviourModel
{
    private static readonly List<int> Chicks = [];

    protected override List<int> Brood => Chicks;

    public override bool FoodTest(FoodParameters food) => KindOf(food) is "Garden_Nuts2" or "Garden_Nuts1";
}
