namespace Marrowvale.Engine.Tree;

/// <summary>A tree to make copies of. It is built when first needed, can be read, and never gets a callback.</summary>
public sealed class Template : Asset
{
    private readonly Func<Node> _build;
    private Node? _root;
    private bool _building;

    public Template(Func<Node> build) => _build = build;

    /// <summary>A template whose name is known without building it. Its root gets that name.</summary>
    public Template(string name, Func<Node> build)
        : this(build) => Name = name;

    public Node Root => _root ??= Build();

    public T? Get<T>()
        where T : class => Root.Get<T>();

    /// <inheritdoc cref="Node.Copy(Node, Action{Node})"/>
    public Node Spawn(Node? parent = null, Action<Node>? setUp = null) => Root.Copy(parent, setUp);

    /// <inheritdoc cref="Node.Copy(Vec3, Quat, Node)"/>
    public Node Spawn(Vec3 position, Quat rotation, Node? parent = null) => Root.Copy(position, rotation, parent);

    private Node Build()
    {
        if (_building)
        {
            throw new InvalidOperationException($"{this} needs itself to be built.");
        }
        _building = true;
        try
        {
            var root = Construction.Inert(_build);
            Name = root.Name = Name == "" ? root.Name : Name;
            return root;
        }
        finally
        {
            _building = false;
        }
    }
}
