using System.Numerics;

namespace Marrowvale.Engine.Drawing;

/// <summary>Something that cameras show: by sorting order, and within it from far to near.</summary>
public abstract class Drawable : Component
{
    private Material? _ownMaterial;

    public int SortingOrder { get; set; }

    /// <summary>The material, which others may share. Without one it is drawn plain.</summary>
    public Material? Material { get; set; }

    /// <summary>A material that only this drawable has: the shared one is replaced by a copy at the first call.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (_ownMaterial is null || _ownMaterial != Material)
            {
                Material = _ownMaterial = Material?.Copy() ?? new Material();
            }
            return _ownMaterial;
        }
    }

    /// <summary>Whether it is cut by the <see cref="MaskView"/>s in sight.</summary>
    public Masking Masking { get; set; }

    /// <summary>Whether a camera had it in view in the last frame, even if no picture was taken.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>What it covers: in the node's space, or in the world's if <see cref="IsInWorldSpace"/>.</summary>
    public abstract Box3 LocalBounds { get; }

    public virtual bool IsInWorldSpace => false;

    /// <summary>What it covers in the world.</summary>
    public Box3 Bounds
    {
        get
        {
            var box = LocalBounds;
            if (IsInWorldSpace)
            {
                return box;
            }
            var matrix = Node.WorldMatrix;
            var size =
                Vector4.Abs(matrix.X) * box.Size.X
                + Vector4.Abs(matrix.Y) * box.Size.Y
                + Vector4.Abs(matrix.Z) * box.Size.Z;
            return new((Vec3)Vector3.Transform(box.Center, matrix), (Vec3)size.AsVector3());
        }
    }

    /// <summary>From the space of <see cref="LocalBounds"/> to the world.</summary>
    protected Matrix4x4 ToWorld => IsInWorldSpace ? Matrix4x4.Identity : Node.WorldMatrix;

    internal bool WasSeen { get; set; }

    /// <summary>The last picture that it was in view of.</summary>
    internal int LastPictured { get; set; }

    /// <summary>The last picture that it was looked at beside.</summary>
    internal int LastForeseen { get; set; }

    /// <summary>On a canvas it is drawn with the UI, in screen pixels, and by no camera.</summary>
    internal bool IsOnCanvas { get; private set; }

    public abstract void Draw(Painter painter);

    public override void OnActivate()
    {
        OnReparented(keptWorldPose: true);
        Cameras.Drawables.Add(this);
    }

    public override void OnDeactivate()
    {
        Cameras.Drawables.Remove(this);
        ReportVisible(false);
    }

    internal override void OnReparented(bool keptWorldPose) => IsOnCanvas = GetAbove<UiCanvas>() is not null;

    internal void ReportVisible(bool visible)
    {
        if (IsVisible != visible)
        {
            IsVisible = visible;
            Cameras.Tell(Node, visible ? static c => c.OnBecameVisible() : static c => c.OnBecameInvisible());
        }
    }
}

/// <summary>Where a drawable shows in relation to masks.</summary>
public enum Masking
{
    None,
    Inside,
    Outside,
}
