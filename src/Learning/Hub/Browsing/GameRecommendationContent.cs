namespace Marrowvale.Learning.Hub;

/// <summary>What is left of an older list of recommended games: it counts icons in, and asks the services nothing.</summary>
public sealed class GameRecommendationContent : Component
{
    public Queue<int> PendingIcons { get; } = [];

    public void FetchGamesList() => EngineLog.Error("FetchGamesList FetchGamesList FetchGamesListFetchGamesList");

    public void OnFailureRecommendation(string answer, int status) => Family.RecoverOrLog(status, FetchGamesList);

    public void AssignScreenImages(UiImage image, Texture? texture)
    {
        if (!PendingIcons.TryDequeue(out _))
        {
            HomeGameScreenTweens.loadThePanels();
        }
        else if (texture != null)
        {
            image.Sprite = Sprite.Of(texture);
        }
    }
}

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
