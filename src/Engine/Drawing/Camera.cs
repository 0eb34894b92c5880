using System.Numerics;
using Marrowvale.Engine.Drawing.Batching;

namespace Marrowvale.Engine.Drawing;

/// <summary>Looks along its node's z axis, whatever the node's scale, and shows that on the screen or in a texture.</summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";
    public const int AllLayers = ~0;

    /// <summary>The running camera whose node is tagged <see cref="MainTag"/>; of several, the first started.</summary>
    public static Camera? Main => Cameras.FindMain();

    /// <summary>Cameras of a higher order draw later, so on top.</summary>
    public float Order { get; set; }

    /// <summary>One bit for each layer that it sees.</summary>
    public int LayerMask { get; set; } = AllLayers;

    /// <summary>The colour that it starts from, or null to draw over what is there.</summary>
    public Rgba? Background { get; set; } = Rgba.Black;

    /// <summary>Its part of the screen or target, from (0, 0) at the bottom left to (1, 1).</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    public TargetTexture? Target { get; set; }

    public bool IsPerspective { get; set; }

    /// <summary>Half the height that it sees without perspective.</summary>
    public float Size { get; set; } = 5;

    /// <summary>The vertical angle that it sees with perspective, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>An aspect that holds whatever the shape of the viewport.</summary>
    public float? FixedAspect { get; set; }

    /// <summary>Width over height: that of the viewport until it is set.</summary>
    public float Aspect
    {
        get => FixedAspect ?? Maths.DivideOrZero(PixelRect.Width, PixelRect.Height);
        set => FixedAspect = value;
    }

    /// <summary>The viewport in pixels of the logical screen or the target. What sticks out is cut off.</summary>
    public Rect PixelRect
    {
        get
        {
            var size = Target?.Size ?? new Vec2(Screen.Width, Screen.Height);
            return Rect.FromCorners(VisibleViewport.Min * size, VisibleViewport.Max * size);
        }
    }

    internal Rect VisibleViewport => Viewport.Intersection(new(0, 0, 1, 1));

    internal Sight Sight { get; } = new();

    /// <summary>Gives viewport x and y times w, the depth along the view, and w.</summary>
    internal Matrix4x4 Projection
    {
        get
        {
            var view =
                Matrix4x4.CreateTranslation(-Node.Position)
                * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Node.Rotation));
            var lens = Matrix4x4.CreateScale(Maths.DivideOrZero(0.5f, Spread.X), Maths.DivideOrZero(0.5f, Spread.Y), 1);
            if (IsPerspective)
            {
                lens.M31 = 0.5f;
                lens.M32 = 0.5f;
                lens.M34 = 1;
                lens.M44 = 0;
            }
            else
            {
                lens.M41 = 0.5f;
                lens.M42 = 0.5f;
            }
            return view * lens;
        }
    }

    /// <summary>Half of what it sees; with perspective, at a depth of 1.</summary>
    private Vec2 Spread => new Vec2(Aspect, 1) * (IsPerspective ? MathF.Tan(FieldOfView / 2 * Maths.Deg2Rad) : Size);

    public override void OnActivate() => Cameras.Add(this);

    public override void OnDeactivate() => Cameras.Remove(this);

    /// <summary>In this and the other conversions, z of a viewport or screen point is its depth before the camera.</summary>
    public Vec3 WorldToViewport(Vec3 point)
    {
        var projected = Vector4.Transform((Vector3)point, Projection);
        return new(
            Maths.DivideOrZero(projected.X, projected.W),
            Maths.DivideOrZero(projected.Y, projected.W),
            projected.Z
        );
    }

    public Vec3 ViewportToWorld(Vec3 point)
    {
        var across = (point.XY * 2 - Vec2.One) * Spread * (IsPerspective ? point.Z : 1);
        return Node.Position + Node.Rotation * across.WithZ(point.Z);
    }

    public Vec3 ViewportToScreen(Vec3 point) => (PixelRect.Min + point.XY * PixelRect.Size).WithZ(point.Z);

    public Vec3 ScreenToViewport(Vec3 point)
    {
        var area = PixelRect;
        return new(
            Maths.DivideOrZero(point.X - area.X, area.Width),
            Maths.DivideOrZero(point.Y - area.Y, area.Height),
            point.Z
        );
    }

    public Vec3 WorldToScreen(Vec3 point) => ViewportToScreen(WorldToViewport(point));

    public Vec3 ScreenToWorld(Vec3 point) => ViewportToWorld(ScreenToViewport(point));

    /// <summary>The ray from the near plane through a point of the screen.</summary>
    public Ray RayThrough(Vec2 screenPoint)
    {
        var slope = (ScreenToViewport(screenPoint).XY * 2 - Vec2.One) * Spread;
        var direction = IsPerspective ? slope.WithZ(1) : Vec3.Forward;
        return new(ScreenToWorld(screenPoint.WithZ(Near)), Node.Rotation * direction);
    }
}
