namespace Marrowvale.Game.Objects;

/// <summary>A holder that is never full: the oldest thing shrinks away into a hidden stack, and returns when there is room.</summary>
public class UnlimitedSnapperHolder : SnapperHolder
{
    private const float ScaleSeconds = 0.5f;
    private const float Shrunk = 0.05f;
    private const float Grown = 0.95f;

    public int m_VisibleCount;

    /// <summary>How much nearer each cloned spot is than the one before it.</summary>
    public float m_Step;
    public float m_LocalScaleForClonesZ = 1;
    public Node m_StackTranform = null!;

    protected readonly List<Node> m_ScaleOuts = [];
    protected readonly List<Node> m_ScaleIns = [];

    public override void Init()
    {
        base.Init();
        while (m_SnapTransforms.Count < m_VisibleCount)
        {
            var last = m_SnapTransforms[^1];
            var clone = last.Copy(last.Parent);
            clone.Name = $"{m_SnapTransforms[0].Name}_{m_SnapTransforms.Count}";
            clone.LocalPosition = last.LocalPosition + Vec3.Back * m_Step;
            m_SnapTransforms.Add(clone);
        }

        m_SnapTransforms.ForEach(spot => spot.LocalScale = new Vec3(1, 1, m_LocalScaleForClonesZ));
    }

    public override void OnDeactivate() => FinishScalers();

    public override void ResetState()
    {
        base.ResetState();
        FinishScalers();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        foreach (var stacked in m_StackTranform.Children)
        {
            stacked.Get<Snapper>()?.OnSnappedSilent(this);
        }

        RestoreQueue();
        this.EnableBodiesBelow(m_StackTranform, false);
    }

    public override void PreSave()
    {
        base.PreSave();
        FinishScalers();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        RestoreQueue();
    }

    public override void ForcedRelease(Snapper snapper)
    {
        this.EnableBodiesBelow(snapper.Node, true);
        m_ScaleOuts.Remove(snapper.Node);
        m_ScaleIns.Remove(snapper.Node);
        base.ForcedRelease(snapper);
    }

    /// <summary>Always leaves one spot free.</summary>
    public override void SnapSilent(Snapper snapper)
    {
        if (GetFreeSpotIndex(null) == NoSpot)
        {
            MoveToStack();
        }
    }

    public virtual void MoveToStack()
    {
        var wrapper = WrapOldest(m_StackTranform);
        TweenAdaptive
            .Begin(wrapper)
            .Stop()
            .LocalPosition(Vec3.Zero, ScaleSeconds)
            .LocalScale(Vec3.Zero, ScaleSeconds, fastFlips: true)
            .FinishMethod(() => ScaleOutFinished(wrapper))
            .Go();
        m_ScaleOuts.Add(wrapper);
        RestoreQueue();
    }

    /// <summary>Hands the contents of every wrapper that has shrunk to the stack.</summary>
    public virtual void ScaleOutFinished(Node? o)
    {
        var finished = TakeFinished(m_ScaleOuts, scale => scale < Shrunk);
        foreach (var wrapper in finished)
        {
            foreach (var thing in wrapper.ChildrenSnapshot())
            {
                thing.SetParent(m_StackTranform);
                thing.LocalScale = Vec3.Zero;
            }

            wrapper.Destroy();
        }

        // Something may have been taken out meanwhile.
        if (finished.Count > 0)
        {
            RestoreQueue();
        }
    }

    /// <summary>Moves a spot's contents to another spot. They stay where they are seen, at the new spot's depth.</summary>
    public virtual void MoveChildTransforms(Node destination, Node source)
    {
        var depth = destination.LocalPosition.Z;
        destination.LocalPosition = source.LocalPosition;
        destination.LocalRotation = source.LocalRotation;
        destination.LocalScale = source.LocalScale;
        foreach (var child in source.ChildrenSnapshot())
        {
            child.SetParent(destination);
        }

        destination.LocalPosition = destination.LocalPosition.WithZ(depth);
    }

    /// <summary>Closes the gaps between filled spots, then refills from the stack, newest first.</summary>
    public virtual void RestoreQueue() =>
        RefillSpots((to, from) => MoveChildTransforms(m_SnapTransforms[to], m_SnapTransforms[from]));

    public virtual void RestoreObjectFromStack(Node source, int index)
    {
        source.SetParent(m_SnapTransforms[index]);
        var snapper = source.Get<Snapper>()!;
        TweenAdaptive
            .Begin(source)
            .Stop()
            .LocalRotation(snapper.GetRotationOffset(this), ScaleSeconds)
            .LocalPosition(snapper.GetPositionOffset(this), ScaleSeconds)
            .LocalScale(Vec3.One, ScaleSeconds)
            .FinishMethod(ScaleInFinished)
            .Go();
        m_ScaleIns.Add(source);
    }

    /// <summary>Ends all shrinking and growing at once.</summary>
    public void FinishScalers()
    {
        JumpToScale(m_ScaleOuts, Vec3.Zero);
        ScaleOutFinished(null);
        JumpToScale(m_ScaleIns, Vec3.One);
        ScaleInFinished();
    }

    public void ScaleInFinished()
    {
        foreach (var thing in TakeFinished(m_ScaleIns, scale => scale > Grown))
        {
            SitExactly(thing);
            this.EnableBodiesBelow(thing, true);
        }
    }

    /// <summary>Gives a thing the pose that its snapper has in this holder.</summary>
    protected void SitExactly(Node thing) =>
        StaticRun<Snapper>(
            thing,
            snapper =>
            {
                thing.LocalPosition = snapper.GetPositionOffset(this);
                thing.LocalAngles = snapper.GetRotationOffset(this);
                thing.LocalScale = Vec3.One;
            }
        );

    /// <summary>Moves the contents of spot 0, out of reach, into a new node below a parent.</summary>
    protected Node WrapOldest(Node parent)
    {
        var wrapper = new Node("ScaleOut", parent);
        MoveChildTransforms(wrapper, m_SnapTransforms[0]);
        wrapper.LocalPosition = wrapper.LocalPosition.WithZ(0);

        // A thing that was still growing back would become touchable in the stack when it finished.
        foreach (var growing in wrapper.Children.Where(m_ScaleIns.Remove))
        {
            TweenAdaptive.Begin(growing).Stop();
        }

        this.EnableBodiesBelow(parent, false);
        return wrapper;
    }

    /// <param name="move">Moves the contents of a spot: to which, and from which.</param>
    protected void RefillSpots(Action<int, int> move)
    {
        var filled = CloseGaps(move);
        for (; filled < m_SnapTransforms.Count - 1 && NewestStacked() is { } returning; filled++)
        {
            for (var i = filled; i > 0; i--)
            {
                move(i, i - 1);
            }

            RestoreObjectFromStack(returning, 0);
        }
    }

    private static void JumpToScale(List<Node> scaling, Vec3 scale)
    {
        foreach (var node in scaling.Where(node => node != null))
        {
            TweenAdaptive.Begin(node).Stop();
            node.LocalScale = scale;
        }
    }

    /// <summary>Removes the nodes whose scale has the wanted length from a list, and gives them, last first.</summary>
    private static List<Node> TakeFinished(List<Node> scaling, Func<float, bool> isFinished)
    {
        scaling.RemoveAll(node => node == null);
        var finished = Enumerable.Reverse(scaling).Where(node => isFinished(node.LocalScale.Length)).ToList();
        scaling.RemoveAll(finished.Contains);
        return finished;
    }

    /// <returns>How many spots are filled.</returns>
    private int CloseGaps(Action<int, int> move)
    {
        var filled = 0;
        foreach (var spot in m_SnapTransforms.Where(spot => spot.Children.Count > 0))
        {
            if (spot != m_SnapTransforms[filled])
            {
                move(filled, m_SnapTransforms.IndexOf(spot));
            }

            filled++;
        }

        return filled;
    }

    private Node? NewestStacked() => m_StackTranform.Children.LastOrDefault(child => child.Has<Snapper>());
}
