namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The middle floor: an evening market with costumes, sweets and a friendly witch.</summary>
internal static class HalloweenMarket
{
    public static void AddTo(Island island) => island.AddLanding("MarketGate", Soundscape.HalloweenMarket);
}
