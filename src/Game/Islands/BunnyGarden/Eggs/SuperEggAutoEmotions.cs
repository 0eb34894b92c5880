namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Has a super egg pull a random face now and then, but only once it is told to.</summary>
public class SuperEggAutoEmotions : AnimalsAutoEmotions
{
    public override void OnCreate() { }

    public override ExpressionType GetExpresionToPlay() => SuperEggEmotions.Expressions[SuperEggEmotions.RandomIndex()];
}
