namespace Marrowvale.Content.Building;

/// <summary>A drawing that has been built into nodes, whose parts can be asked for by name.</summary>
internal abstract class Piece
{
    private readonly Dictionary<ArtPart, Node> _nodes;

    /// <summary>Builds a drawing on a node.</summary>
    protected Piece(Node root, ArtPart art, float zStep, bool asMeshes = false)
    {
        Root = root;
        Art = art;
        _nodes = [];
        art.BuildOn(root, zStep, asMeshes, (node, part) => _nodes[part] = node);
    }

    /// <summary>Stands for a part of what is built already.</summary>
    protected Piece(Piece whole, ArtPart part)
    {
        Root = whole.NodeOf(part);
        Art = part;
        _nodes = whole._nodes;
    }

    public Node Root { get; }
    public ArtPart Art { get; }

    /// <summary>The node of a name or an "a/b" path, at any depth: a part of the drawing, or one added since.</summary>
    public Node this[string name] =>
        Find(name)
        ?? throw new ContentException(
            $"{Root.Name} has no \"{name}\". It has: {string.Join(", ", Art.Children.Select(part => part.Name))}."
        );

    public static implicit operator Node(Piece piece) => piece.Root;

    public Node? Find(string name) =>
        Art.Find(name) is { } part ? NodeOf(part) : Root.Find(name) ?? Root.Subtree().Find(node => node.Name == name);

    public Node NodeOf(ArtPart part) => _nodes[part];

    /// <summary>The nodes whose names start alike, such as "Spot" for Spot1 and Spot2, in the order of the drawing.</summary>
    public Node[] All(string start) =>
        Art.Descendants().Where(part => part.Name.StartsWith(start, StringComparison.Ordinal)).Select(NodeOf).ToArray()
            is [_, ..] found
            ? found
            : throw new ContentException($"{Root.Name} has no part whose name starts with \"{start}\".");

    /// <summary>Adds a component to the root and hands it over; <c>With</c> does the same in a chain.</summary>
    public T Add<T>(Action<T>? setUp = null)
        where T : Component, new() => Root.Add(setUp);

    public T Add<T>(Func<T> make)
        where T : Component => Root.Add(make);

    public T Get<T>()
        where T : class => Root.Get<T>() ?? throw new ContentException($"{Root.Name} has no {typeof(T).Name} yet.");
}
