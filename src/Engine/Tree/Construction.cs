namespace Marrowvale.Engine.Tree;

/// <summary>Whether the components of a node get callbacks.</summary>
internal enum Life
{
    Live,

    /// <summary>Not yet: the scene or copy that the node belongs to is still being put together.</summary>
    Dormant,

    /// <summary>Never: the node belongs to a template.</summary>
    Inert,
}

/// <summary>Holds callbacks back while a tree is put together, so that content and play use the same plain calls.</summary>
internal static class Construction
{
    private static List<Node>? _dormant;

    /// <summary>The life that nodes made now will have.</summary>
    public static Life Life { get; private set; }

    public static void Enrol(Node node) => _dormant?.Add(node);

    public static T Inert<T>(Func<T> build) => Within(Life.Inert, null, build);

    /// <summary>Builds, then creates and activates all that was built. Inside another build it only adds to that.</summary>
    public static T ThenWake<T>(Func<T> build, LoadedScene? scene = null)
    {
        if (Life != Life.Live)
        {
            return build();
        }
        var made = new List<Node>();
        var result = Within(Life.Dormant, made, build);
        Node.Wake(made, scene);
        return result;
    }

    private static T Within<T>(Life life, List<Node>? dormant, Func<T> build)
    {
        var outer = (Life, _dormant);
        Life = life;
        _dormant = dormant;
        try
        {
            return build();
        }
        finally
        {
            (Life, _dormant) = outer;
        }
    }
}
