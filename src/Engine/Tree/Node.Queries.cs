using System.Diagnostics.CodeAnalysis;

namespace Marrowvale.Engine.Tree;

// Queries match base classes and interfaces, always include the node they start from, and return snapshots.
public sealed partial class Node
{
    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match)
            {
                return match;
            }
        }
        return null;
    }

    public bool TryGet<T>([NotNullWhen(true)] out T? component)
        where T : class => (component = Get<T>()) is not null;

    public bool Has<T>()
        where T : class => Get<T>() is not null;

    public T[] GetAll<T>()
        where T : class
    {
        using var found = Scratch<T>.Rent();
        Collect(found.Items);
        return [.. found.Items];
    }

    /// <summary>The first match on this node or under it, depth first.</summary>
    public T? GetBelow<T>(bool includeInactive = false)
        where T : class
    {
        var found = Get<T>();
        for (var i = 0; found is null && i < _children.Count; i++)
        {
            found = includeInactive || _children[i].IsActiveSelf ? _children[i].GetBelow<T>(includeInactive) : null;
        }
        return found;
    }

    public T[] GetAllBelow<T>(bool includeInactive = false)
        where T : class
    {
        using var found = Scratch<T>.Rent();
        CollectBelow(found.Items, includeInactive);
        return [.. found.Items];
    }

    /// <summary>The nearest match on this node or above it.</summary>
    public T? GetAbove<T>(bool includeInactive = false)
        where T : class => Get<T>() ?? NextAbove(includeInactive)?.GetAbove<T>(includeInactive);

    public T[] GetAllAbove<T>(bool includeInactive = false)
        where T : class
    {
        using var found = Scratch<T>.Rent();
        for (var node = this; node is not null; node = node.NextAbove(includeInactive))
        {
            node.Collect(found.Items);
        }
        return [.. found.Items];
    }

    /// <summary>Appends this node's matches to a list of the caller's, for code that runs every frame.</summary>
    public void Collect<T>(List<T> into)
        where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match)
            {
                into.Add(match);
            }
        }
    }

    public void CollectBelow<T>(List<T> into, bool includeInactive = false)
        where T : class
    {
        Collect(into);
        foreach (var child in _children)
        {
            if (includeInactive || child.IsActiveSelf)
            {
                child.CollectBelow(into, includeInactive);
            }
        }
    }

    /// <summary>This node and all under it, active or not, depth first.</summary>
    public List<Node> Subtree()
    {
        var nodes = new List<Node>();
        Visit(this);
        return nodes;

        void Visit(Node node)
        {
            nodes.Add(node);
            node._children.ForEach(Visit);
        }
    }

    /// <summary>The node at "a/b" under this one, active or not, taking the first child of each name.</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var range in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(range);
            node = name.IsEmpty ? node : node?.ChildNamed(name);
        }
        return node;
    }

    /// <summary>Like <see cref="Find"/>, for content that knows the node is there.</summary>
    public Node this[string path] => Find(path) ?? throw new KeyNotFoundException($"{Path} has no \"{path}\".");

    /// <summary>Calls the method of that name on each of this node's components that has one.</summary>
    /// <returns>Whether any had.</returns>
    public bool Call(string method, object? argument = null)
    {
        var called = false;
        foreach (var component in GetAll<Component>())
        {
            called |= component.Call(method, argument);
        }
        return called;
    }

    private Node? ChildNamed(ReadOnlySpan<char> name)
    {
        foreach (var child in _children)
        {
            if (name.SequenceEqual(child.Name))
            {
                return child;
            }
        }
        return null;
    }

    private Node? NextAbove(bool includeInactive)
    {
        var node = Parent;
        // Templates and dying trees are never in play, so only their own switches count.
        while (
            !includeInactive
            && node is not null
            && !(node._life == Life.Live && !IsDoomed ? node.IsActive : node.IsActiveSelf)
        )
        {
            node = node.Parent;
        }
        return node;
    }
}
