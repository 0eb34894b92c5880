namespace Marrowvale.Game.Foundation;

/// <summary>The base of nearly every game component: typed broadcasts, single instances and guarded calls.</summary>
/// <remarks>A broadcast lists its receivers first, so a callback may add or remove components freely.</remarks>
public class AdvancedBehaviour_Old : Component
{
    /// <summary>Calls every <typeparamref name="T"/> on this node.</summary>
    public void Run<T>(ComponentRunnerDelegate<T>.Run? f)
        where T : class => StaticRun(this, f);

    /// <summary>Calls every <typeparamref name="T"/> on this node and its active descendants.</summary>
    public void RunChilds<T>(ComponentRunnerDelegate<T>.Run? f)
        where T : class => StaticRunChilds(this, f);

    /// <summary>Calls the whole subtree, inactive nodes too, but for branches that carry a <typeparamref name="T2"/>.</summary>
    public void RunChilds<T, T2>(ComponentRunnerDelegate<T>.Run? f)
        where T : class
        where T2 : class => StaticRunChilds<T, T2>(this, f);

    /// <summary>Calls the whole subtree, inactive nodes too, without entering objects nested in this one.</summary>
    public void RunChildsObjectScope<T>(ComponentRunnerDelegate<T>.Run? f)
        where T : class => StaticRunChildsObjectScope(this, f);

    /// <summary>Calls this node's components twice, then those of its active ancestors, nearest first.</summary>
    public void RunParent<T>(ComponentRunnerDelegate<T>.Run? f)
        where T : class => StaticRunParent(this, f);

    public void RunDelayed<T>(ComponentRunnerDelegate<T>.Run? f, float delay)
        where T : class => StaticRunDelayed(this, f, delay);

    public static void StaticRun<T>(Component? component, ComponentRunnerDelegate<T>.Run? f)
        where T : class => StaticRun(NodeOf(component), f);

    public static void StaticRun<T>(Node? node, ComponentRunnerDelegate<T>.Run? f)
        where T : class
    {
        if (IsPresent(node))
        {
            CallEach(node.GetAll<T>(), f);
        }
    }

    public static void StaticRun(Component? component, ComponentRunnerDelegate2.Run? f, Type type) =>
        StaticRun<Component>(
            component,
            candidate =>
            {
                if (type.IsInstanceOfType(candidate))
                {
                    f?.Invoke(candidate);
                }
            }
        );

    public static void StaticRunChilds<T>(Component component, ComponentRunnerDelegate<T>.Run? f)
        where T : class => StaticRunChilds(component.Node, f);

    public static void StaticRunChilds<T>(Node node, ComponentRunnerDelegate<T>.Run? f)
        where T : class => CallEach(node.GetAllBelow<T>(), f);

    public static void StaticRunChilds<T, T2>(Component component, ComponentRunnerDelegate<T>.Run? f)
        where T : class
        where T2 : class => StaticRunChilds<T, T2>(component.Node, f);

    public static void StaticRunChilds<T, T2>(Node node, ComponentRunnerDelegate<T>.Run? f)
        where T : class
        where T2 : class => CallEach(SceneObjectHelper.FindComponentsWithTreeException<T, T2>(node), f);

    public static void StaticRunChildsObjectScope<T>(Component? component, ComponentRunnerDelegate<T>.Run? f)
        where T : class => StaticRunChildsObjectScope(NodeOf(component), f);

    public static void StaticRunChildsObjectScope<T>(Node? node, ComponentRunnerDelegate<T>.Run? f)
        where T : class
    {
        if (IsPresent(node))
        {
            StaticRunChilds<T, ObjectBase>(node, f);
        }
    }

    public static void StaticRunParent<T>(Component? component, ComponentRunnerDelegate<T>.Run? f)
        where T : class => StaticRunParent(NodeOf(component), f);

    public static void StaticRunParent<T>(Node? node, ComponentRunnerDelegate<T>.Run? f)
        where T : class
    {
        if (IsPresent(node))
        {
            CallEach(node.GetAll<T>(), f);
            CallEach(node.GetAllAbove<T>(), f);
        }
    }

    public static void StaticRunDelayed<T>(Component component, ComponentRunnerDelegate<T>.Run? f, float delay)
        where T : class
    {
        if (f is not null)
        {
            CallEach<T>(component.GetAll<T>(), target => component.StartRoutine(Delayed(() => f(target), delay)));
        }
    }

    /// <summary>A routine that waits and then calls back; the caller starts it.</summary>
    public static IEnumerator Delayed(ActionDelegate d, float delay)
    {
        yield return Wait.Seconds(delay);
        d();
    }

    /// <inheritdoc cref="Delayed"/>
    public IEnumerator DelayedMethod(NoArgumentDelegate d, float time) => Delayed(d.Invoke, time);

    /// <summary>Calls back and drops any failure without a word.</summary>
    public void SafeRun(NoArgumentDelegate? d) => StaticSafeRun(d);

    /// <inheritdoc cref="SafeRun"/>
    public static void StaticSafeRun(NoArgumentDelegate? d)
    {
        try
        {
            d?.Invoke();
        }
        catch (Exception)
        {
            // Callers use this for optional steps and carry on as if the step had worked.
        }
    }

    /// <summary>Makes this the single instance of its class; the last one created wins.</summary>
    protected void InstanceStart<T>(ref T instance)
        where T : AdvancedBehaviour_Old?
    {
        // Managers that register in their constructor are also constructed for templates.
        if (!IsTemplatePart)
        {
            instance = (T)this;
        }
    }

    /// <summary>Empties the single instance, whichever component it holds.</summary>
    protected static void InstanceStop<T>(ref T instance)
        where T : AdvancedBehaviour_Old? => instance = default!;

    private static Node? NodeOf(Component? component) => component == null ? null : component.Node;

    private static bool IsPresent([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] Node? node)
    {
        if (node != null)
        {
            return true;
        }

        EngineLog.Info("component == null on static run");
        return false;
    }

    private static void CallEach<T>(IReadOnlyList<T> receivers, ComponentRunnerDelegate<T>.Run? f)
    {
        for (var i = 0; f is not null && i < receivers.Count; i++)
        {
            f(receivers[i]);
        }
    }
}

/// <summary>Holds the callback type of a broadcast to components of type <typeparamref name="T"/>.</summary>
public static class ComponentRunnerDelegate<T>
{
    public delegate void Run(T component);
}

/// <summary>Holds the callback type of a broadcast by a type known only at run time.</summary>
public static class ComponentRunnerDelegate2
{
    public delegate void Run(Component component);
}
