namespace Marrowvale.Services.Catalogue;

/// <summary>A game on the shelf of recommendations. Apart from our own they are invented, and their pages say so.</summary>
internal sealed record PromotedGame(int Id, string Key, string Name)
{
    public static readonly PromotedGame Ours = new(1, "marrowvale", "Tumbo Marrowvale");

    public static readonly PromotedGame[] Others =
    [
        new(2, "rocket", "Pip's Moon Picnic"),
        new(3, "whale", "Bubblewick Bay"),
        new(4, "train", "Puddleby Express"),
        new(5, "robot", "Tinkerbolt Workshop"),
    ];

    public string Icon => $"game-{Key}";

    public string DescriptionKey => $"Game_{Key}";

    public string Page => $"/pages/games/{Key}";
}
