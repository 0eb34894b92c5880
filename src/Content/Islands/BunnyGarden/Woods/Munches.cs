namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>Lets a clip make an animal chew aloud.</summary>
internal sealed class Munches : AdvancedBehaviour_Old
{
    public void Munch() => Run<CharacterEmotions>(face => face.PlayExpression(ExpressionType.Eat));
}
