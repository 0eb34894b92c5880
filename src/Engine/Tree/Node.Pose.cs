using System.Numerics;

namespace Marrowvale.Engine.Tree;

public sealed partial class Node
{
    private Vec3 _localPosition;
    private Quat _localRotation = Quat.Identity;
    private Vec3 _localScale = Vec3.One;

    // Angles as they were set: a rotation alone cannot give them back exactly.
    private Vec3? _localAngles = Vec3.Zero;
    private Vec3? _worldAngles;

    private bool _poseIsStale = true;
    private int _poseVersion;
    private Matrix4x4 _worldMatrix;
    private Quat _worldRotation;

    // For each axis, -1 if the scales from the root down to here mirror it, else 1.
    private Vec3 _mirror;

    public Vec3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (Accepts(value))
            {
                _localPosition = value;
                InvalidatePose();
            }
        }
    }

    public Vec3 LocalScale
    {
        get => _localScale;
        set
        {
            if (Accepts(value))
            {
                _localScale = value;
                InvalidatePose();
            }
        }
    }

    public Quat LocalRotation
    {
        get => _localRotation;
        set
        {
            if (!value.Equals(_localRotation))
            {
                _localRotation = value.Normalized;
                _localAngles = null;
                InvalidatePose();
            }
        }
    }

    /// <summary>Degrees, read back in [0, 360).</summary>
    public Vec3 LocalAngles
    {
        get => _localAngles ??= _localRotation.Angles;
        set
        {
            if (Accepts(value))
            {
                (_localRotation, _localAngles) = (Quat.FromAngles(value), Wrapped(value));
                InvalidatePose();
            }
        }
    }

    public Vec3 Position
    {
        get => (Vec3)WorldMatrix.Translation;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quat Rotation
    {
        get => Fresh()._worldRotation;
        set => LocalRotation = Parent is null ? value : Mirrored(Parent.Rotation.Inverse * value, Parent._mirror);
    }

    /// <inheritdoc cref="LocalAngles"/>
    public Vec3 Angles
    {
        get =>
            IsUpright(Parent) ? LocalAngles
            : _worldAngles is { } set && IsSameTurn(Quat.FromAngles(set), Rotation) ? set
            : Rotation.Angles;
        set
        {
            if (IsUpright(Parent))
            {
                LocalAngles = value;
            }
            else if (Accepts(value))
            {
                (Rotation, _worldAngles) = (Quat.FromAngles(value), Wrapped(value));
            }
        }
    }

    /// <summary>The scale along the node's own axes, with its signs. Shear from unevenly scaled parents is left out.</summary>
    public Vec3 WorldScale
    {
        get
        {
            ref readonly var m = ref WorldMatrix;
            return _worldRotation.Equals(Quat.Identity)
                ? new(m.M11, m.M22, m.M33)
                : new(
                    Vec3.Dot(new(m.M11, m.M12, m.M13), Right),
                    Vec3.Dot(new(m.M21, m.M22, m.M23), Up),
                    Vec3.Dot(new(m.M31, m.M32, m.M33), Forward)
                );
        }
    }

    public Vec3 Right => Rotation * Vec3.Right;
    public Vec3 Up => Rotation * Vec3.Up;
    public Vec3 Forward => Rotation * Vec3.Forward;

    /// <summary>From local to world space, for row vectors.</summary>
    public ref readonly Matrix4x4 WorldMatrix => ref Fresh()._worldMatrix;

    /// <summary>Differs from its last value if the world pose may have changed since: a key for caches.</summary>
    public int PoseVersion => Fresh()._poseVersion;

    public Vec3 ToWorld(Vec3 localPoint) => (Vec3)Vector3.Transform(localPoint, WorldMatrix);

    /// <summary>Along an axis of scale 0, every point lies at 0.</summary>
    public Vec3 ToLocal(Vec3 worldPoint) => Unturned((Parent?.ToLocal(worldPoint) ?? worldPoint) - _localPosition);

    public Vec3 VectorToWorld(Vec3 localVector) => (Vec3)Vector3.TransformNormal(localVector, WorldMatrix);

    public Vec3 VectorToLocal(Vec3 worldVector) => Unturned(Parent?.VectorToLocal(worldVector) ?? worldVector);

    /// <summary>Turns further about the node's own axes.</summary>
    public void Turn(Vec3 degrees) => LocalRotation = _localRotation * Quat.FromAngles(degrees);

    private static Vec3 Wrapped(Vec3 degrees) =>
        new(Maths.Repeat(degrees.X, 360), Maths.Repeat(degrees.Y, 360), Maths.Repeat(degrees.Z, 360));

    // Seen in a mirror, a turn goes the other way round.
    private static Quat Mirrored(Quat q, Vec3 signs) =>
        new(q.X * signs.Y * signs.Z, q.Y * signs.X * signs.Z, q.Z * signs.X * signs.Y, q.W);

    private static bool IsUpright(Node? node) =>
        node is null || (node.Rotation.Equals(Quat.Identity) && node._mirror.Equals(Vec3.One));

    private static bool IsSameTurn(Quat a, Quat b) =>
        (a.Inverse * b) is var rest && new Vec3(rest.X, rest.Y, rest.Z).LengthSquared < 1e-12f;

    // A scale that the new parent cannot give, or that differs by rounding only, stays as it was.
    private static float Rescaled(float local, float wanted, float atOne) =>
        MathF.Abs(atOne) < 1e-9f || Maths.Nearly(wanted / atOne, local) ? local : wanted / atOne;

    private Vec3 Unturned(Vec3 vector)
    {
        var (x, y, z) = _localRotation is { X: 0, Y: 0, Z: 0 } ? vector : _localRotation.Inverse * vector;
        return new(
            Maths.DivideOrZero(x, _localScale.X),
            Maths.DivideOrZero(y, _localScale.Y),
            Maths.DivideOrZero(z, _localScale.Z)
        );
    }

    // One bad number would spread to every child and into the save.
    private bool Accepts(Vec3 value)
    {
        if (value.IsFinite)
        {
            return true;
        }
        Refuse(value);
        return false;
    }

    private void Refuse(Vec3 value) =>
        EngineLog.Exception(new ArithmeticException($"{Path} was given the pose {value}.\n{Environment.StackTrace}"));

    private void InvalidatePose()
    {
        if (_poseIsStale)
        {
            return;
        }
        _poseIsStale = true;
        foreach (var child in _children)
        {
            child.InvalidatePose();
        }
    }

    private Node Fresh()
    {
        if (_poseIsStale)
        {
            WorkOutPose();
        }
        return this;
    }

    private void WorkOutPose()
    {
        var scale = _localScale;
        var local = Matrix4x4.CreateFromQuaternion(_localRotation);
        local.X *= scale.X;
        local.Y *= scale.Y;
        local.Z *= scale.Z;
        local.Translation = _localPosition;
        var signs = new Vec3(Maths.Sign(scale.X), Maths.Sign(scale.Y), Maths.Sign(scale.Z));

        if (Parent?.Fresh() is { } parent)
        {
            _worldMatrix = local * parent._worldMatrix;
            _worldRotation = parent._worldRotation * Mirrored(_localRotation, parent._mirror);
            _mirror = parent._mirror * signs;
        }
        else
        {
            _worldMatrix = local;
            _worldRotation = _localRotation;
            _mirror = signs;
        }
        _poseIsStale = false;
        _poseVersion++;
    }

    private (Vec3 Position, Quat Rotation, Vec3 Scale) CapturePose() => (Position, Rotation, WorldScale);

    private void RestorePose((Vec3 Position, Quat Rotation, Vec3 Scale) pose)
    {
        Position = pose.Position;
        if (!IsSameTurn(Rotation, pose.Rotation))
        {
            Rotation = pose.Rotation;
        }
        var local = _localScale;
        LocalScale = Vec3.One;
        var atOne = WorldScale;
        LocalScale = new(
            Rescaled(local.X, pose.Scale.X, atOne.X),
            Rescaled(local.Y, pose.Scale.Y, atOne.Y),
            Rescaled(local.Z, pose.Scale.Z, atOne.Z)
        );
    }
}
