namespace Marrowvale.Game.Characters;

/// <summary>Fits glasses and masks onto the wearer's eyes.</summary>
public class CharacterFaceTrigger : FittingTrigger
{
    public float m_MulScale = 1;

    public void SetMulScale(float f) => m_MulScale = f;

    public override bool CanMount(Mount? mount) => mount is FaceMount && base.CanMount(mount);

    public override void ResetState()
    {
        base.ResetState();
        ResetTransform();
    }

    public override void Positionate(Mount mount)
    {
        if (mount is not FaceMount glasses)
        {
            return;
        }

        var eyes = MarkersOfWearer<EyesMarker>();
        var lenses = PointPair.Within(mount.Node, glasses.m_Left, glasses.m_Right);
        if (Eye(EyesMarkerType.Left) is { } left && Eye(EyesMarkerType.Right) is { } right)
        {
            var fit = new PairFit(lenses, PointPair.Within(Node, left, right));
            var size = eyes.Average(eye => eye.Node.LocalScale.X);
            TakePose(fit, m_MulScale * fit.ScaleBetween(glasses.m_MinScale * size, glasses.m_MaxScale * size));
        }
        else if (Eye(EyesMarkerType.SingleEye) != null)
        {
            new ControllPointResult
            {
                Position = m_InitialPosition - lenses.Middle.WithZ(0),
                Scale = Vec3.One * Maths.DivideOrZero(1, Node.Parent!.WorldScale.X),
            }.Pass(Node);
        }

        Node? Eye(EyesMarkerType side) => eyes.FindLast(eye => eye.Name == side)?.Node;
    }
}

/// <summary>A trigger on the head that moves and scales itself, so that what it wears fits this head.</summary>
public abstract class FittingTrigger : CharacterTrigger
{
    protected Vec3 m_InitialPosition;

    public override void OnCreate()
    {
        base.OnCreate();
        m_InitialPosition = Node.LocalPosition;
    }

    public void ResetTransform() => new ControllPointResult { Position = m_InitialPosition }.Pass(Node);

    public abstract void Positionate(Mount mount);

    public override void MountSilent(Mount mount)
    {
        base.MountSilent(mount);
        ResetTransform();
        Positionate(mount);
    }

    public override void UnMount(Mount mount, bool force)
    {
        base.UnMount(mount, false);
        KeepingInPlace(mount, ResetTransform);
    }

    /// <summary>The wearer's markers of one kind, without those of things that it holds.</summary>
    private protected List<T> MarkersOfWearer<T>()
        where T : class
    {
        var markers = new List<T>();
        GetParentObject()?.RunChildsObjectScope<T>(markers.Add);
        return markers;
    }

    /// <summary>Takes a fit that was measured in the trigger's own space at rest, and keeps its depth.</summary>
    private protected void TakePose(PairFit fit, float scale) =>
        new ControllPointResult
        {
            Position = m_InitialPosition + fit.PositionAt(scale).WithZ(0),
            Rotation = fit.Rotation,
            Scale = new Vec3(scale, scale, 1),
        }.Pass(Node);

    // A thing that is thrown off still hangs here, and would jump with the trigger before it falls.
    private static void KeepingInPlace(Mount mount, Action move)
    {
        var position = mount.Node.Position;
        move();
        mount.Node.Position = position;
    }
}

/// <summary>The turn, scale and shift that lay two points of a worn thing on two points of its wearer.</summary>
internal readonly record struct PairFit(PointPair Marks, PointPair Markers)
{
    public Quat Rotation => Quat.FromAngles(0, 0, Vec2.SignedAngle(Marks.Span, Markers.Span));

    /// <summary>The scale at which both pairs are equally wide, within limits.</summary>
    public float ScaleBetween(float min, float max) =>
        Maths.Clamp(Maths.DivideOrZero(Markers.Span.Length, Marks.Span.Length), min, max);

    public Vec3 PositionAt(float scale) => Markers.Middle - scale * (Rotation * Marks.Middle);
}

/// <summary>Two points that belong together, such as the eyes or the ends of a brim.</summary>
internal readonly record struct PointPair(Vec3 Left, Vec3 Right)
{
    public Vec2 Span => (Right - Left).XY;

    public Vec3 Middle => (Left + Right) / 2;

    /// <summary>Where two nodes are in the space of a third.</summary>
    public static PointPair Within(Node space, Node left, Node right) =>
        new(space.ToLocal(left.Position), space.ToLocal(right.Position));
}

/// <summary>A snowman's face: it answers like a face trigger, but keeps nothing and only returns to its pose.</summary>
public class SnowmanFaceTrigger : Component
{
    public float m_MulScale = 1;

    private Vec3 m_InitialPosition;

    public override void OnCreate() => m_InitialPosition = Node.LocalPosition;

    public bool CanMount(Mount? mount) => mount is FaceMount;

    public void MountSilent(Mount mount) => ResetTransform();

    public void UnMount(Mount mount, bool force) => ResetTransform();

    public void ResetState() => ResetTransform();

    public void SetMulScale(float f) => m_MulScale = f;

    public void ResetTransform() => new ControllPointResult { Position = m_InitialPosition }.Pass(Node);
}
