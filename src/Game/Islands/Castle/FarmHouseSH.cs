namespace Marrowvale.Game.Islands.Castle;

/// <summary>The barn, in whose straw any number of people and animals lie down in rows.</summary>
public class FarmHouseSH : UnlimitedSnapperHolderDouble
{
    public const string Lay = "Lay";

    private const float SlideSeconds = 0.4f;

    /// <summary>The usable width of a row.</summary>
    public float m_Width;

    private readonly List<Vec3> m_LocalPositions = [];

    public override void Init()
    {
        base.Init();
        m_LocalPositions.AddRange(m_SnapTransforms.Select(spot => spot.LocalPosition));
    }

    public override bool CanSnapOnlyObjectTest(Snapper snapper) => snapper.Node.Has<CharacterBase>();

    /// <summary>Rows fill in order: the nearest one would change as soon as <see cref="Snap"/> has shifted it.</summary>
    public override int GetFreeSpotIndex(Snapper? snapper) => GetSnappedSnappers().FindIndex(guest => guest == null);

    public override void Snap(Snapper snapper)
    {
        ShrinkObjects(towardStart: true);
        if (GetFreeSpotIndex(snapper) is not NoSpot and var index)
        {
            MakeBed(snapper, index);
        }
        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        ShrinkObjects(towardStart: true);
        base.SnapSilent(snapper);
        LayDown(snapper);
        ShrinkObjects(towardStart: true);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        ShrinkObjects(towardStart: true);
    }

    public override void RestoreObjectFromStack(Node source, int index)
    {
        MakeBed(source.Get<Snapper>()!, index);
        base.RestoreObjectFromStack(source, index);
    }

    public override void RestoreQueue() => RefillSpots(ShrinkCopy);

    /// <summary>People lie in the middle of their row, and animals anywhere in it.</summary>
    public float GetDisplacementForObject(Snapper snapper)
    {
        if (snapper.Node.Has<GiantCharacter>() || snapper.Node.Has<Character>())
        {
            return 0;
        }
        var play = (m_Width - (snapper.Get<ObjectBottom>()?.GetWidth(ObjectBottomType.Body) ?? 0)) / 2;
        return play > 0 ? Rng.Range(-play, play) : 0;
    }

    /// <summary>Everybody with a free row beside them moves up by one.</summary>
    public void ShrinkObjects(bool towardStart)
    {
        var last = m_SnapTransforms.Count - 1;
        for (var i = 0; i < last; i++)
        {
            ShrinkCopy(towardStart ? i : last - i, towardStart ? i + 1 : last - i - 1);
        }
    }

    /// <summary>A guest slides into a free row, and keeps its sideways place.</summary>
    public void ShrinkCopy(int to, int from)
    {
        var target = m_SnapTransforms[to];
        var source = m_SnapTransforms[from];
        if (target.Children.Count > 0 || source.Children.Count == 0)
        {
            return;
        }
        target.LocalPosition = source.LocalPosition;
        var row = m_LocalPositions[to].WithX(source.LocalPosition.X);
        TweenAdaptive.Begin(target).Stop().LocalPosition(row, SlideSeconds).Go();
        foreach (var guest in source.ChildrenSnapshot())
        {
            guest.SetParent(target, keepWorldPose: false);
        }
    }

    private static void LayDown(Snapper snapper) =>
        snapper.RunChildsObjectScope<CharacterAnimator>(animator => animator.SetMainAnimation(Lay));

    private void MakeBed(Snapper snapper, int index)
    {
        var spot = m_SnapTransforms[index];
        TweenAdaptive.Begin(spot).Stop();
        spot.LocalPosition = m_LocalPositions[index].WithX(GetDisplacementForObject(snapper));
        LayDown(snapper);
    }
}

/// <summary>A holder that is never full: the oldest guest leaves by an exit, and comes back by it when there is room.</summary>
public class UnlimitedSnapperHolderDouble : UnlimitedSnapperHolder
{
    private const float WalkSeconds = 0.8f;

    /// <summary>The exit.</summary>
    public Node m_ScaleOutParent = null!;

    public override void MoveToStack()
    {
        var wrapper = WrapOldest(m_ScaleOutParent);
        TweenAdaptive
            .Begin(wrapper)
            .Stop()
            .Position(m_ScaleOutParent.Position, WalkSeconds)
            .FinishMethod(() => ScaleOutFinished(wrapper))
            .Go();
        m_ScaleOuts.Add(wrapper);
        RestoreQueue();
    }

    public override void ScaleOutFinished(Node? o)
    {
        if (o != null)
        {
            o.SetParent(m_StackTranform);
            o.LocalPosition = Vec3.Zero;
            o.LocalAngles = Vec3.Zero;
            o.LocalScale = Vec3.Zero;
        }
        base.ScaleOutFinished(o);
        RestoreQueue();
    }

    public override void MoveChildTransforms(Node destination, Node source)
    {
        var depth = destination.LocalPosition.Z;
        destination.Position = source.Position;
        destination.Rotation = source.Rotation;
        destination.LocalScale = source.LocalScale;
        foreach (var child in source.ChildrenSnapshot())
        {
            child.SetParent(destination);
        }
        destination.LocalPosition = destination.LocalPosition.WithZ(depth);
    }

    public override void RestoreObjectFromStack(Node source, int index)
    {
        var snapper = source.Get<Snapper>()!;
        source.SetParent(m_SnapTransforms[index]);
        source.Position = m_ScaleOutParent.Position;
        source.LocalScale = Vec3.One;
        source.LocalAngles = snapper.GetRotationOffset(this);
        m_ScaleIns.Add(source);
        TweenAdaptive
            .Begin(source)
            .Stop()
            .LocalPosition(snapper.GetPositionOffset(this), WalkSeconds)
            .FinishMethod(ScaleInFinished)
            .Go();
    }
}
