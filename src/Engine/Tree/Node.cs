namespace Marrowvale.Engine.Tree;

/// <summary>One object of the scene tree: a name, a pose, components and children.</summary>
public sealed partial class Node : Entity
{
    private readonly List<Node> _children = [];
    private readonly List<Component> _components = [];
    private Life _life;

    // Only a root knows its scene.
    private LoadedScene? _scene;

    /// <summary>A new node at its parent's origin and on its parent's layer.</summary>
    public Node(string name = "Node", Node? parent = null)
    {
        Name = name;
        Parent = parent.OrNull();
        Layer = Parent?.Layer ?? 0;
        Parent?._children.Add(this);
        _life = Parent is { _life: Life.Inert } ? Life.Inert : Construction.Life;
        if (_life == Life.Dormant)
        {
            Construction.Enrol(this);
        }
        else if (_life == Life.Live)
        {
            IsActive = ShouldBeActive;
            JoinScene(Stage.Home);
        }
        Reshaped();
    }

    /// <summary>Changes whenever any live node is added, moved in the tree, switched or removed.</summary>
    public static int TreeVersion { get; private set; }

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }
    public Node? Parent { get; private set; }

    /// <summary>The children as they are now. Walk <see cref="ChildrenSnapshot"/> if they may change meanwhile.</summary>
    public IReadOnlyList<Node> Children => _children;

    public IReadOnlyList<Component> Components => _components;
    public Node Root => Parent?.Root ?? this;
    public LoadedScene? Scene => Root._scene;
    public bool IsTemplatePart => _life == Life.Inert;

    /// <summary>How many nodes are above this one.</summary>
    public int Generation => Parent is null ? 0 : Parent.Generation + 1;

    /// <summary>The names from the root down to this node, as "a/b/c".</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>The place among the siblings. A value past either end means that end.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is { } siblings && siblings.Remove(this))
            {
                siblings.Insert(Maths.Clamp(value, 0, siblings.Count), this);
                Reshaped();
            }
        }
    }

    private protected override Node? Owner => Parent;

    private List<Node>? Siblings => Parent?._children ?? _scene?.RootList;

    public Node[] ChildrenSnapshot() => [.. _children];

    public void MakeFirstSibling() => SiblingIndex = 0;

    public void MakeLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>Whether this is <paramref name="node"/> itself or lies anywhere under it.</summary>
    public bool IsWithin(Node? node) => ReferenceEquals(this, node) || (Parent?.IsWithin(node) ?? false);

    /// <summary>Makes this the last child of <paramref name="parent"/>, or a root of its scene. A cycle is refused.</summary>
    public void SetParent(Node? parent, bool keepWorldPose = true)
    {
        parent = parent.OrNull();
        if (
            IsDying
            || ReferenceEquals(parent, Parent)
            || (parent is not null && (parent.IsWithin(this) || parent.IsTemplatePart != IsTemplatePart))
        )
        {
            return;
        }

        var scene = Scene;
        var pose = CapturePose();
        Detach();
        Parent = parent;
        parent?._children.Add(this);
        if (_life == Life.Live)
        {
            JoinScene(scene ?? Stage.Home);
        }
        InvalidatePose();
        if (keepWorldPose)
        {
            RestorePose(pose);
        }
        ReportReparented(keepWorldPose);
        Reshaped();
        RefreshActivity();
    }

    /// <summary>Adds a component. <paramref name="setUp"/> sets its fields before it gets its first callback.</summary>
    public T Add<T>(Action<T>? setUp = null)
        where T : Component, new()
    {
        var component = (T)Attach(ComponentKind.Of(typeof(T)));
        setUp?.Invoke(component);
        component.CatchUp();
        return component;
    }

    /// <summary>Adds a component that comes with its fields: <c>lamp.Add(() => new Flicker { Strength = 0.2f })</c>.</summary>
    public T Add<T>(Func<T> make)
        where T : Component
    {
        var place = _components.Count;
        var component = Component.Construct(make, this);
        if (IsGone)
        {
            component.Bury();
        }
        else
        {
            // Before those that its fields needed, since saves count them.
            _components.Insert(place, component);
            Reshaped();
        }
        component.CatchUp();
        return component;
    }

    public Component Add(Type type)
    {
        var component = Attach(ComponentKind.Of(type));
        component.CatchUp();
        return component;
    }

    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Adds a component of the same class as <paramref name="original"/>, with its fields.</summary>
    public T AddCopyOf<T>(T original)
        where T : Component
    {
        var component = (T)Attach(original.Kind);
        TreeCopier.CopyFields(original, component);
        component.CatchUp();
        return component;
    }

    /// <summary>
    /// A deep copy of this node and all under it, with the same local pose under <paramref name="parent"/>.
    /// <paramref name="setUp"/> runs before the copy's first callback.
    /// </summary>
    public Node Copy(Node? parent = null, Action<Node>? setUp = null) =>
        Construction.ThenWake(() =>
        {
            var copy = TreeCopier.Copy(this, parent);
            copy.Name += "(Clone)";
            copy.ReportReparented(keptWorldPose: false);
            setUp?.Invoke(copy);
            return copy;
        });

    /// <summary>A deep copy that starts at a place in the world.</summary>
    public Node Copy(Vec3 position, Quat rotation, Node? parent = null) =>
        Copy(
            parent,
            copy =>
            {
                copy.Position = position;
                copy.Rotation = rotation;
            }
        );

    public override string ToString() => Path;

    internal Component Attach(ComponentKind kind)
    {
        var component = Component.Construct(kind, this);
        if (IsGone)
        {
            component.Bury();
        }
        else
        {
            _components.Add(component);
            Reshaped();
        }
        return component;
    }

    internal void Remove(Component component)
    {
        _components.Remove(component);
        Reshaped();
    }

    /// <summary>A node like this one, without its components and children.</summary>
    internal Node CopyAlone(Node? parent) =>
        new(Name, parent)
        {
            Tag = Tag,
            Layer = Layer,
            IsActiveSelf = IsActiveSelf,
            _localPosition = _localPosition,
            _localRotation = _localRotation,
            _localAngles = _localAngles,
            _localScale = _localScale,
        };

    internal void MoveToScene(LoadedScene scene)
    {
        Detach();
        JoinScene(scene);
    }

    private void JoinScene(LoadedScene scene)
    {
        if (Parent is null)
        {
            _scene = scene;
            scene.RootList.Add(this);
        }
    }

    private void ReportReparented(bool keptWorldPose)
    {
        foreach (var component in _components)
        {
            component.OnReparented(keptWorldPose);
        }
    }

    private void Detach()
    {
        Siblings?.Remove(this);
        Parent = null;
        _scene = null;
    }

    private void Reshaped()
    {
        if (_life == Life.Live)
        {
            TreeVersion++;
        }
    }
}
