namespace Tumbocraft.Services.Utils;

public static partial class Misc
{
    public static void Run<T>(Component? component, ComponentRunnerDelegate<T>.Run? f)
        where T : class
    {
        if (component != null)
        {
            CallEach(component.GetAll<T>(), f);
        }
    }

    public static void Run(Component? component, ComponentRunnerDelegate2.Run? f, Type type)
    {
        if (component == null)
        {
            Log.Error("component == null on static run");
        }
        else if (f is not null)
        {
            CallEach<Component>([.. component.GetAll<Component>().Where(type.IsInstanceOfType)], f.Invoke);
        }
    }

    /// <summary>Calls the node's own components twice, then those of its ancestors.</summary>
    public static void RunParent<T>(
        Component? component,
        ComponentRunnerDelegate<T>.Run? f,
        bool includeInactive = false
    )
        where T : class
    {
        if (component != null)
        {
            Run(component, f);
            CallEach(component.Node.GetAllAbove<T>(includeInactive), f);
        }
    }

    /// <summary>Calls the subtree. Only with <paramref name="createCopy"/> may the callback broadcast over the same type.</summary>
    public static void RunChilds<T>(
        Component? component,
        ComponentRunnerDelegate<T>.Run? f,
        bool createCopy = false,
        bool includeInactive = false
    )
        where T : class
    {
        if (component != null)
        {
            RunBelow(component.Node, f, createCopy, includeInactive);
        }
    }

    public static void RunChildsObjectScope<T, TScope>(Component? component, ComponentRunnerDelegate<T>.Run? f)
        where T : class
        where TScope : class
    {
        if (component != null)
        {
            CallEach(FindComponentsWithTreeException<T, TScope>(component.Node, includeInactive: true), f);
        }
    }

    /// <summary>Every <typeparamref name="T"/> in the subtree, but for branches below it that carry a <typeparamref name="TScope"/>.</summary>
    public static List<T> FindComponentsWithTreeException<T, TScope>(Node t, bool includeInactive)
        where T : class
        where TScope : class
    {
        var found = new List<T>();
        Collect(t);
        return found;

        void Collect(Node node)
        {
            node.Collect(found);
            for (var i = 0; i < node.Children.Count; i++)
            {
                var child = node.Children[i];
                if ((includeInactive || child.IsActiveSelf) && !child.Has<TScope>())
                {
                    Collect(child);
                }
            }
        }
    }

    /// <summary>Calls every <typeparamref name="T"/> of every loaded scene.</summary>
    public static void RunAll<T>(
        ComponentRunnerDelegate<T>.Run? f,
        bool createCopy = false,
        bool includeInactive = false
    )
        where T : class
    {
        foreach (var root in Stage.Roots.Where(root => includeInactive || root.IsActive))
        {
            RunBelow(root, f, createCopy, includeInactive);
        }
    }

    public static T? GetParentObject<T>(Node t, bool includeInactive = false)
        where T : class => t.GetAbove<T>(includeInactive);

    private static void RunBelow<T>(Node node, ComponentRunnerDelegate<T>.Run? f, bool createCopy, bool includeInactive)
        where T : class
    {
        var shared = ComponentRunnerDelegate<T>.List;
        shared.Clear();
        node.CollectBelow(shared, includeInactive);
        CallEach(createCopy ? [.. shared] : shared, f);
    }

    private static void CallEach<T>(IReadOnlyList<T> receivers, ComponentRunnerDelegate<T>.Run? f)
    {
        for (var i = 0; f is not null && i < receivers.Count; i++)
        {
            f(receivers[i]);
        }
    }
}

/// <summary>The callback type of the library's broadcasts over <typeparamref name="T"/>, and their shared buffer.</summary>
public static class ComponentRunnerDelegate<T>
{
    /// <summary>Valid only until the next broadcast over the same type.</summary>
    public static readonly List<T> List = [];

    public delegate void Run(T component);
}

/// <summary>Holds the callback type of the library's broadcast by a type known only at run time.</summary>
public static class ComponentRunnerDelegate2
{
    public delegate void Run(Component component);
}
