namespace Marrowvale.Game.Characters;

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
