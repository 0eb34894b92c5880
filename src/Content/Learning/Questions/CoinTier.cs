using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Questions;

namespace Marrowvale.Content.Learning;

/// <summary>A tier of the coin shop, as both of its forms show it.</summary>
internal sealed record CoinTier(string Name, int Questions, int Coins, string Picture)
{
    public const float CardWidth = 380;
    public const float BarWidth = 290;

    public static CoinTier[] All { get; } =
    [
        new("small", 5, BrindleShop.SmallCoins, "Stack"),
        new("medium", 15, BrindleShop.MediumCoins, "Sack"),
        new("large", 30, BrindleShop.LargeCoins, "Chest"),
    ];

    /// <summary>A raised card with the treasure, a label "Coins", and room below them for the progress.</summary>
    public UiButton AddCard(Entity parent)
    {
        var card = parent.AddTile(Name, Tone.Cream, CardWidth, 600);
        card.AddImage("Treasure", RunArt.Prop(Picture)).At(0, 130);
        card.AddImage("Coin", WidgetArt.Coin, 84, 84).At(-92, -62);
        card.AddHeading("Coins", $"{Coins}", 190, 88).At(52, -60);
        return card.Untouchable().AsButton().Set(button => button.DisabledAlpha = 1);
    }
}
