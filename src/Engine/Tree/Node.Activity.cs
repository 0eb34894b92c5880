namespace Marrowvale.Engine.Tree;

public sealed partial class Node
{
    // Callbacks switch nodes in their turn, so several of these lists may be in use at once.
    private static readonly Stack<List<Component>> SpareLists = new();

    /// <summary>The node's own switch.</summary>
    public bool IsActiveSelf { get; private set; } = true;

    /// <summary>Whether the node is in play: it and all above it are switched on.</summary>
    public bool IsActive { get; private set; }

    private bool ShouldBeActive => _life == Life.Live && IsActiveSelf && !IsDying && (Parent?.IsActive ?? true);

    public void SetActive(bool active)
    {
        if (IsActiveSelf != active)
        {
            IsActiveSelf = active;
            Reshaped();
            RefreshActivity();
        }
    }

    public override void DestroyNow()
    {
        if (IsDying)
        {
            return;
        }
        IsDying = true;
        RefreshActivity();
        TearDown();
        Detach();
        Reshaped();
        Bury();
    }

    /// <summary>Brings nodes that were built together into play together.</summary>
    internal static void Wake(List<Node> nodes, LoadedScene? scene)
    {
        nodes.RemoveAll(node => node.IsGone);
        var tops = nodes.FindAll(node => node.Parent is not { _life: Life.Dormant });
        nodes.ForEach(node => node._life = Life.Live);

        var affected = RentList();
        foreach (var top in tops)
        {
            top.JoinScene(scene ?? Stage.Home);
            top.SpreadActivity(affected);
        }
        TreeVersion++;
        Notify(affected);
    }

    private static List<Component> RentList() => SpareLists.TryPop(out var list) ? list : [];

    private static void Notify(List<Component> affected)
    {
        foreach (var component in affected)
        {
            component.CreateIfDue();
        }
        foreach (var component in affected)
        {
            component.SwitchIfDue();
        }
        affected.Clear();
        SpareLists.Push(affected);
    }

    private void RefreshActivity()
    {
        if (IsActive != ShouldBeActive)
        {
            var affected = RentList();
            SpreadActivity(affected);
            Notify(affected);
        }
    }

    // The whole subtree has its new state before anyone hears of it.
    private void SpreadActivity(List<Component> affected)
    {
        if (IsActive == ShouldBeActive)
        {
            return;
        }
        IsActive = !IsActive;
        foreach (var component in _components)
        {
            affected.Add(component);
            if (!IsActive)
            {
                component.StopAllRoutines();
            }
        }
        foreach (var child in _children)
        {
            child.SpreadActivity(affected);
        }
    }

    private void TearDown()
    {
        IsDying = true;
        foreach (var component in _components.ToArray())
        {
            component.TearDown();
        }
        foreach (var child in ChildrenSnapshot())
        {
            // A callback may have moved the child to safety.
            if (ReferenceEquals(child.Parent, this) && !child.IsDying)
            {
                child.TearDown();
            }
        }
    }

    private void Bury()
    {
        foreach (var component in _components.ToArray())
        {
            component.TearDown();
            component.Bury();
        }
        foreach (var child in ChildrenSnapshot())
        {
            child.Bury();
        }
        _components.Clear();
        _children.Clear();
        Parent = null;
        IsDying = IsGone = true;
    }
}
