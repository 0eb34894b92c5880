/*
 * Records the link that started the game, so that other code can react to it afterwards.
 * BrindleAppleInAppEvents stores the whole link and goes on listening for links opened later,
 * while GamePlayDeepLink looks in the query of the launch link for an island. Each registers its
 * first component as Instance and hands its node to Stage.Keep; a second component destroys its
 * own node and records nothing.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>Notes that the game was opened by a link, such as that of an event in the store.</summary>
public sealed class BrindleAppleInAppEvents : Component
{
    /// <summary>Whoever acts on it clears it.</summary>
    public static bool deepLinkActivated;

    public string deeplinkURL = "";

    public static BrindleAppleInAppEvents Instance { get; private set; } = null!;

    public override void OnCreate()
    {
        if (Instance != null)
        {
            // Returning before the subscription below keeps a duplicate from handling links as
            // well.
            Node.Destroy();
            return;
        }

        Instance = this;
        Launch.LinkOpened += onDeepLinkActivated;
        EngineLog.Info("DeepLink " + Launch.Link);
        deeplinkURL = GamePlayDeepLink.NoLink;
        if (Launch.Link != "")
        {
            onDeepLinkActivated(Launch.Link);
        }

        Stage.Keep(Node);
    }

    /// <summary>
    /// A delegate is matched by its target too, so a duplicate that never subscribed removes
    /// nothing and leaves the first component's handler in place.
    /// </summary>
    public override void OnTearDown() => Launch.LinkOpened -= onDeepLinkActivated;

    public void onDeepLinkActivated(string url)
    {
        deeplinkURL = url;
        EngineLog.Info(url);
        deepLinkActivated = true;
    }
}

/// <summary>Notes whether the game was opened by a link to an island, and to which.</summary>
public sealed class GamePlayDeepLink : Component
{
    public const string NoLink = "[none]";

    /// <summary>
    /// Keys are matched with exact case, and the numbers skip 6, so an entry's position is not its
    /// index.
    /// </summary>
    private static readonly Dictionary<string, (int Index, string Label)> Islands = new()
    {
        ["oakhollow"] = (0, "Oakhollow"),
        ["dwarfmountain"] = (1, "Dwarf Mountain"),
        ["witchhouse"] = (2, "Witch House"),
        ["skysailorvillage"] = (3, "Sky Sailor Village"),
        ["dragonplayground"] = (4, "Dragon Playground"),
        ["santasworkshop"] = (5, "Santas Workshop"),
        ["bunnygarden"] = (7, "Bunny Garden"),
        ["halloweenmarket"] = (8, "Halloween Market"),
    };

    public string deeplinkURL = "";
    public bool isValid;
    public bool gameDeepLinkActivated;
    public int sceneIndex;
    public string appUrl = "";

    public static GamePlayDeepLink Instance { get; private set; } = null!;

    public override void OnCreate()
    {
        EngineLog.Info($"GamePlayDeepLink : {gameDeepLinkActivated}");
        if (Instance != null)
        {
            Node.Destroy();
            return;
        }

        Instance = this;
        deeplinkURL = NoLink;
        if (Launch.Link != "")
        {
            onDeepLinkActivated(Launch.Link);
        }

        Stage.Keep(Node);
    }

    public void onDeepLinkActivated(string url)
    {
        EngineLog.Info("DeepLinkActivate");
        deeplinkURL = url;
        if (url.Split('?') is [_, var query, ..])
        {
            // For "x?scene=oakhollow&scene=witchhouse" the last scene wins, giving index 2. A bare
            // "scene" without "=" does not match, and a query with no scene looks up "", which is
            // no island.
            var piece = query
                .Split('&')
                .Select(pair => pair.Split('='))
                .LastOrDefault(pair => pair is ["scene", _, ..]);
            ChooseIsland(piece?[1] ?? "");
        }

        gameDeepLinkActivated = isValid;
    }

    private void ChooseIsland(string name)
    {
        isValid = Islands.TryGetValue(name, out var island);
        if (!isValid)
        {
            EngineLog.Info("No Scene loaded");
            return;
        }

        // Written only for a known island. Read it together with isValid, because the initial 0 is
        // also Oakhollow's index.
        sceneIndex = island.Index;
        EngineLog.Info("Scene to be loaded = " + island.Label);
    }
}
