namespace Marrowvale.Learning.Shell;

/// <summary>The publisher's games on one platform.</summary>
public sealed class PlatformDetail
{
    public string? id;
    public GamesData? currentGame;
    public List<GamesData> games = [];
}
