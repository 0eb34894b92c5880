namespace Marrowvale.Game.Characters;

/// <summary>Fits a hat onto the head that it is a child of; a hat that covers the eyes keeps glasses off.</summary>
public class HatTrigger : FittingTrigger
{
    /// <summary>The pairs of points that hats and heads can share, in the order in which they are tried.</summary>
    private static readonly (string First, string Second)[] Pairs =
    [
        ("Hat21Left", "Hat21Right"),
        ("Hat21Top", "Hat21Down"),
        ("Hat22Left", "Hat22Right"),
    ];

    public override bool CanMount(Mount? mount) =>
        mount is HatMount hat && GetResult(hat) is not null && base.CanMount(mount);

    /// <summary>The trigger's pose for this hat, or null when hat and head have no points in common.</summary>
    public ControllPointResult? GetResult(HatMount m)
    {
        var wearer = GetParentObject()?.Get<Character>();
        var head = Node.Parent!;
        var pose = ControllPointHelper.AlignTransform(head);
        var fit =
            ControllPointHelper.SinglePoint(m.Node, "MHat11Trans", head, "Hat11Marker")
            ?? Pairs.Select(FitOf).FirstOrDefault(found => found is not null);
        ControllPointHelper.RestoreTransform(head, pose);
        return fit;

        ControllPointResult? FitOf((string First, string Second) pair) =>
            ControllPointHelper.DoublePoint(
                wearer,
                m.Node,
                $"M{pair.First}Trans",
                $"M{pair.Second}Trans",
                head,
                $"{pair.First}Marker",
                $"{pair.Second}Marker",
                m.m_MinScale,
                m.m_MaxScale
            );
    }

    public override void Positionate(Mount mount)
    {
        ResetTransform();
        if (mount is HatMount hat)
        {
            GetResult(hat)?.Pass(Node);
        }
    }

    public override void MountSilent(Mount mount)
    {
        foreach (var face in FacesCoveredBy(mount))
        {
            face.UnMountForcedAll();
            AllowGlasses(face, false);
        }

        Positionate(mount);
        m_MountedObject = mount;
        RecalcAnimation();
    }

    public override void UnMount(Mount mount, bool force)
    {
        FacesCoveredBy(mount).ForEach(face => AllowGlasses(face, true));
        base.UnMount(mount, false);
    }

    public override void ResetState()
    {
        // The hat is forgotten without being taken off, which would leave a fixed wearer's face blocked for good.
        FacesCoveredBy(GetMounted()).ForEach(face => AllowGlasses(face, true));
        base.ResetState();
        ResetTransform();
    }

    private List<CharacterFaceTrigger> FacesCoveredBy(Mount? mount) =>
        mount is HatMount { m_NoGlasses: true } ? MarkersOfWearer<CharacterFaceTrigger>() : [];

    // Glasses that have just been knocked off may still hang here, and must stay touchable.
    private void AllowGlasses(CharacterFaceTrigger face, bool allowed) =>
        face.RunChildsObjectScope<PhysicsBody>(body => body.EnableBy(allowed, this.HashKey()));
}

/// <summary>A local pose: where a hat's trigger must go, or where a node was before it was measured.</summary>
public class ControllPointResult
{
    public Vec3 Position;
    public Quat Rotation = Quat.Identity;
    public Vec3 Scale = Vec3.One;
    public Node? Parent;

    internal int SiblingIndex { get; init; }

    public void Pass(Node t)
    {
        t.LocalPosition = Position;
        t.LocalRotation = Rotation;
        t.LocalScale = Scale;
    }
}

/// <summary>Works out the pose that lays the marks of a hat on the markers of a head.</summary>
public static class ControllPointHelper
{
    /// <summary>A worn hat is flattened in depth, so that all its layers fit between those of the head.</summary>
    private const float DepthScale = 0.1f;

    /// <summary>Takes a node out of the tree and to the origin, so that world positions below it are its own.</summary>
    /// <returns>What <see cref="RestoreTransform"/> needs to put it back.</returns>
    public static ControllPointResult AlignTransform(Node t)
    {
        var before = new ControllPointResult
        {
            Position = t.LocalPosition,
            Rotation = t.LocalRotation,
            Scale = t.LocalScale,
            Parent = t.Parent,
            SiblingIndex = t.SiblingIndex,
        };
        t.SetParent(null, keepWorldPose: false);
        SceneObjectHelper.Identity(t);
        return before;
    }

    public static void RestoreTransform(Node t, ControllPointResult r)
    {
        t.SetParent(r.Parent, keepWorldPose: false);
        t.SiblingIndex = r.SiblingIndex;
        r.Pass(t);
    }

    /// <summary>Lays one mark on one marker, turned and scaled as the marker is; null when either is missing.</summary>
    public static ControllPointResult? SinglePoint(Node obj, string mountP, Node triggerObj, string triggerP)
    {
        if (Find(obj, mountP) is not { } mark || Find(triggerObj, triggerP) is not { } marker)
        {
            return null;
        }

        return new ControllPointResult
        {
            Position = marker.Position - marker.LocalRotation * obj.ToLocal(mark.Position),
            Rotation = marker.LocalRotation,
            Scale = marker.LocalScale.WithZ(DepthScale),
        };
    }

    /// <summary>Lays a pair of marks on a pair of markers; null when any is missing.</summary>
    /// <param name="trg">The wearer if it is a person, whose hats keep their size.</param>
    public static ControllPointResult? DoublePoint(
        Character? trg,
        Node obj,
        string mountPL,
        string mountPR,
        Node triggerObj,
        string triggerPL,
        string triggerPR,
        float minScale,
        float maxScale
    )
    {
        if (
            (Find(obj, mountPL), Find(obj, mountPR), Find(triggerObj, triggerPL), Find(triggerObj, triggerPR))
            is not
            ({ } left, { } right, { } first, { } second)
        )
        {
            return null;
        }

        var fit = new PairFit(PointPair.Within(obj, left, right), new PointPair(first.Position, second.Position));
        var markerScale = (first.LocalScale.X + second.LocalScale.X) / 2;
        var scale = trg != null ? 1 : fit.ScaleBetween(minScale * markerScale, maxScale * markerScale);
        return new ControllPointResult
        {
            Position = fit.PositionAt(scale),
            Rotation = fit.Rotation,
            Scale = new Vec3(scale, scale, DepthScale),
        };
    }

    private static Node? Find(Node root, string name) => InteractableObject.FindInObjectScope(root, name);
}
