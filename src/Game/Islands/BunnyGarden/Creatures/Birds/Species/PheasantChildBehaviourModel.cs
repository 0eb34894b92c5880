namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A pheasant chick, which comes for grubs.</summary>
public class PheasantChildBehaviourModel : BroodChickBehaviourModel
{
    private static readonly List<int> Chicks = [];

    protected override List<int> Brood => Chicks;

    public override bool FoodTest(FoodParameters food) => KindOf(food) is "StoneWorm2";
}
