namespace Brindle.Core.Entities.Product;

/// <summary>This game and the publisher's other games.</summary>
public sealed class GameRecommendation
{
    public Recommendation? current;
    public List<Recommendation>? recommendation;
}
