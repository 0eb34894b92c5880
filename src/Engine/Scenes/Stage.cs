namespace Marrowvale.Engine.Scenes;

/// <summary>The scenes that can be loaded, those that are, and searches across them.</summary>
public static class Stage
{
    private static readonly Dictionary<string, Recipe> Recipes = [];
    private static readonly LoadedScene Kept = new("Kept");
    private static readonly List<LoadedScene> Scenes = [new("Empty")];
    private static readonly List<SceneChange> Requested = [];
    private static readonly List<SceneChange> Starting = [];

    /// <summary>Raised when a scene has been created and activated.</summary>
    public static Signal<LoadedScene> SceneLoaded { get; } = new();

    /// <summary>The scene that was last loaded alone.</summary>
    public static LoadedScene Main => Scenes[0];

    /// <summary>The roots of all scenes, kept ones first.</summary>
    public static Node[] Roots => [.. Kept.Roots, .. Scenes.SelectMany(scene => scene.Roots)];

    /// <summary>The scene that a new node without a parent joins.</summary>
    internal static LoadedScene Home => Scenes.FindLast(scene => scene.AdoptsNewNodes) ?? Main;

    /// <param name="name">What the scene is loaded by.</param>
    /// <param name="build">Makes the scene's nodes. Their callbacks wait until it returns.</param>
    /// <param name="index">A number to load it by, if it has one.</param>
    /// <param name="adoptsNewNodes">While it is loaded, new nodes without a parent join it and go with it.</param>
    /// <param name="companion">An additive scene that comes with it, in time for its first frame.</param>
    public static void Register(
        string name,
        Action build,
        int index = -1,
        bool adoptsNewNodes = false,
        string? companion = null
    ) => Recipes[name] = new(name, build, index, adoptsNewNodes, companion);

    public static bool IsLoaded(string name) => Scenes.Exists(scene => scene.Name == name);

    /// <summary>Loads a scene after this frame, beside the others or in place of all but the kept roots.</summary>
    public static SceneChange Load(string name, bool additive = false)
    {
        if (!additive)
        {
            Cancel(change => change.Kind == SceneChangeKind.LoadAlone);
        }
        return Request(name, additive ? SceneChangeKind.LoadAdditive : SceneChangeKind.LoadAlone);
    }

    public static SceneChange Load(int index, bool additive = false) =>
        Load(Recipes.Values.FirstOrDefault(recipe => recipe.Index == index)?.Name ?? $"#{index}", additive);

    /// <summary>Destroys an additive scene inside the call, or calls its load off.</summary>
    public static void Unload(string name)
    {
        Cancel(change => change.Name == name && change.Kind != SceneChangeKind.Unload);
        Remove(name);
    }

    /// <summary>Unloads after this frame.</summary>
    public static SceneChange UnloadLater(string name) => Request(name, SceneChangeKind.Unload);

    /// <summary>Lets the whole tree that a node is in survive the loading of other scenes.</summary>
    public static void Keep(Node node)
    {
        if (node.Scene is not null)
        {
            node.Root.MoveToScene(Kept);
        }
    }

    /// <summary>Builds nodes as a scene load does: their callbacks wait until <paramref name="build"/> returns.</summary>
    public static T Build<T>(Func<T> build) => Construction.ThenWake(build);

    /// <inheritdoc cref="Build{T}"/>
    public static void Build(Action build) => Build(build, null);

    /// <summary>The first node in play whose path ends in "a/b". With a leading slash, "a" must be a root.</summary>
    public static Node? Find(string path)
    {
        var names = path.Split('/', StringSplitOptions.RemoveEmptyEntries);
        if (names.Length == 0)
        {
            return null;
        }
        // A path from a root is what saves hold, so it wins over a like-named branch further down.
        var roots = Roots;
        return Follow(roots, names) ?? (path[0] == '/' ? null : Search(roots, names));
    }

    /// <summary>The first matching component on a node in play.</summary>
    public static T? Find<T>()
        where T : class =>
        Roots
            .Where(root => root.IsActive)
            .Select(root => root.GetBelow<T>())
            .FirstOrDefault(found => found is not null);

    public static T[] FindAll<T>(bool includeInactive = false)
        where T : class
    {
        using var found = Scratch<T>.Rent();
        foreach (var root in Roots.Where(root => includeInactive || root.IsActive))
        {
            root.CollectBelow(found.Items, includeInactive);
        }
        return [.. found.Items];
    }

    internal static void RunLoads()
    {
        // What a new scene asks for while it is created waits for the next frame.
        foreach (var change in Requested.Count == 0 ? [] : Requested.ToArray())
        {
            if (Requested.Remove(change))
            {
                Starting.Add(change);
                Guard.Run(change, Apply);
            }
        }
    }

    internal static void FinishLoads()
    {
        Starting.ForEach(static change => change.IsDone = true);
        Starting.Clear();
    }

    internal static void Clear()
    {
        Requested.Clear();
        ReplaceAll(new("Empty"));
        Kept.DestroyAll();
    }

    private static void Build(Action build, LoadedScene? scene) =>
        Construction.ThenWake(
            () =>
            {
                build();
                return scene;
            },
            scene
        );

    private static SceneChange Request(string name, SceneChangeKind kind)
    {
        var change = new SceneChange(name, kind);
        Requested.Add(change);
        return change;
    }

    private static void Cancel(Predicate<SceneChange> test)
    {
        Requested.FindAll(test).ForEach(change => change.IsDone = true);
        Requested.RemoveAll(test);
    }

    private static void Apply(SceneChange change)
    {
        if (change.Kind == SceneChangeKind.Unload)
        {
            Remove(change.Name);
            return;
        }
        if (!Recipes.TryGetValue(change.Name, out var recipe))
        {
            EngineLog.Error($"There is no scene \"{change.Name}\".");
            change.HasFailed = true;
            return;
        }

        var scene = new LoadedScene(recipe.Name, recipe.AdoptsNewNodes);
        if (change.Kind == SceneChangeKind.LoadAlone)
        {
            ReplaceAll(scene);
            Catalog.ReleaseUnused();
        }
        else
        {
            Scenes.Add(scene);
        }
        try
        {
            Build(recipe.Build, scene);
        }
        catch
        {
            // Its nodes were never woken, so only its place among the scenes must go.
            change.HasFailed = true;
            Vacate(scene);
            throw;
        }
        SceneLoaded.Raise(scene);
        if (recipe.Companion is { } companion)
        {
            Apply(new(companion, SceneChangeKind.LoadAdditive));
        }
    }

    private static void Vacate(LoadedScene scene)
    {
        if (scene == Main)
        {
            Scenes[0] = new("Empty");
        }
        else
        {
            Scenes.Remove(scene);
        }
    }

    private static void Remove(string name)
    {
        if (Scenes.FindLast(scene => scene.Name == name) is { } scene && scene != Main)
        {
            scene.DestroyAll();
            Scenes.Remove(scene);
        }
    }

    private static void ReplaceAll(LoadedScene scene)
    {
        // Latest first, so that an island still finds the managers of the scene under it.
        while (Scenes.Count > 1)
        {
            Remove(Scenes[^1].Name);
        }
        Main.DestroyAll();
        Scenes[0] = scene;
    }

    private static Node? Follow(IReadOnlyList<Node> nodes, ReadOnlySpan<string> names)
    {
        for (var i = 0; i < nodes.Count; i++)
        {
            var node = nodes[i];
            if (
                node.IsActive
                && node.Name == names[0]
                && (names.Length == 1 ? node : Follow(node.Children, names[1..])) is { } found
            )
            {
                return found;
            }
        }
        return null;
    }

    private static Node? Search(IReadOnlyList<Node> nodes, ReadOnlySpan<string> names)
    {
        for (var i = 0; i < nodes.Count; i++)
        {
            var children = nodes[i].Children;
            if (nodes[i].IsActive && (Follow(children, names) ?? Search(children, names)) is { } found)
            {
                return found;
            }
        }
        return null;
    }

    private sealed record Recipe(string Name, Action Build, int Index, bool AdoptsNewNodes, string? Companion);
}
