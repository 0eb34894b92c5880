namespace Marrowvale.Learning.Hub;

/// <summary>An older games list: one loose tile for each of its entries.</summary>
public sealed class GamesContent : Component
{
    public List<GameObj> games = [];
    public Template gameIcon = null!;
    public Node VideosHolder = null!;

    public override void OnFirstFrame() => games.ForEach(_ => gameIcon.Spawn(VideosHolder.Position, Quat.Identity));
}

/// <summary>An entry of the older games list.</summary>
public sealed class GameObj;
