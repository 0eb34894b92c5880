/*
 * Culls the drawables against a camera's view, then sorts and draws those that are left. Gather
 * fills the list that Seen exposes and Draw sorts in place, so it must run first. Each drawable
 * then passes through DrawClipped, which may draw it in two passes, and DrawMasked, which looks
 * for its masks in the same list. StrideTo stands apart and remembers where the view last counted
 * as moved.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>What one camera has in view, and the drawing of it in order with its clips and masks.</summary>
internal sealed class Sight
{
    private readonly List<Entry> _seen = [];
    private Rect _strideEnd;
    private int _lastStride;

    /// <summary>
    /// Looks straight into the list, so it must not be held across a call to Gather.
    /// </summary>
    public ReadOnlySpan<Entry> Seen => CollectionsMarshal.AsSpan(_seen);

    public void Gather(Camera camera)
    {
        _seen.Clear();
        if (!camera.IsRunning || camera.VisibleViewport.IsEmpty)
        {
            return;
        }
        // Vectors multiply from the left here, so each clip coordinate comes from a column, which
        // transposing turns into a row. The sides below keep x and y between 0 and w, and depth
        // between Near and Far; a point is inside where all six give 0 or more.
        var rows = Matrix4x4.Transpose(camera.Projection);
        ReadOnlySpan<Vector4> sides =
        [
            rows.X,
            rows.W - rows.X,
            rows.Y,
            rows.W - rows.Y,
            rows.Z - Vector4.UnitW * camera.Near,
            Vector4.UnitW * camera.Far - rows.Z,
        ];
        foreach (var drawable in Cameras.Drawables)
        {
            if (
                !drawable.IsOnCanvas
                && (camera.LayerMask >> drawable.Node.Layer & 1) != 0
                && IsWithin(sides, drawable.Bounds)
            )
            {
                _seen.Add(new(drawable));
            }
        }
    }

    /// <summary>The frame in which the view was last found to have moved by a stride, or to have another size.</summary>
    public int StrideTo(Rect view, float stride)
    {
        // Measured from the last stride's end, not the last frame, so slow pans add up. Both
        // corners count: with a stride of 1, a pan of 0.5 is enough.
        if (Vec2.Distance(view.Min, _strideEnd.Min) + Vec2.Distance(view.Max, _strideEnd.Max) >= stride)
        {
            _strideEnd = view;
            _lastStride = PageCache.Frame;
        }
        return _lastStride;
    }

    public void Draw(Painter painter)
    {
        CollectionsMarshal.AsSpan(_seen).Sort();
        foreach (var entry in Seen)
        {
            try
            {
                // Masks only shape other drawables, in DrawMasked, and are not drawn for
                // themselves.
                if (entry.Drawable is { IsRunning: true } and not MaskView)
                {
                    DrawClipped(entry.Drawable, painter);
                }
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
    }

    private static bool IsWithin(ReadOnlySpan<Vector4> sides, Box3 box)
    {
        var centre = new Vector4(box.Center, 1);
        var half = new Vector4(box.HalfSize, 0);
        foreach (var side in sides)
        {
            // Tests the box's corner that lies furthest inwards. With a side of (1, 0, 0, 0) and a
            // centre at x = -2, a half width of 3 gives 1 and passes, while 1 gives -1 and fails.
            // Written as a negation, it also turns away NaN.
            if (!(Vector4.Sum(side * centre + Vector4.Abs(side * half)) >= 0))
            {
                return false;
            }
        }
        return true;
    }

    private static bool Has(Drawable drawable, Look looks) => drawable.Material is { } used && (used.Look & looks) != 0;

    private static Rect RectOf(Vec4 value) => new(value.X, value.Y, value.Z, value.W);

    private void DrawClipped(Drawable drawable, Painter painter)
    {
        if (
            drawable.Material is not { } material
            || !Has(drawable, Look.Clipped | Look.ClippedLocally)
            || material.GetNumber(MaterialKeys.UseClip) == 0
            || !material.Has(MaterialKeys.ClipRect)
        )
        {
            DrawMasked(drawable, painter);
            return;
        }
        var space = Has(drawable, Look.ClippedLocally) ? drawable.Node.WorldMatrix : Matrix4x4.Identity;
        var first = RectOf(material.GetVector(MaterialKeys.ClipRect));
        painter.PushClip(first, space);
        DrawMasked(drawable, painter);
        painter.PopClip();
        if (RectOf(material.GetVector(MaterialKeys.SecondClipRect)) is { IsEmpty: false } second)
        {
            painter.PushClip(second, space);
            // Leaves out what the first pass drew, so that nothing translucent is blended twice.
            // With 0 to 10 and then 5 to 15, this pass adds only 10 to 15.
            painter.PushClip(first, space, inverted: true);
            DrawMasked(drawable, painter);
            painter.PopClip();
            painter.PopClip();
        }
    }

    private void DrawMasked(Drawable drawable, Painter painter)
    {
        var isStencilled = Has(drawable, Look.Stencilled);
        if (!isStencilled && drawable.Masking == Masking.None)
        {
            drawable.Draw(painter);
            return;
        }
        // The clip keeps the two layers that masking needs small.
        var bounds = drawable.Bounds;
        var area = bounds.XY.Grown(2 * painter.PixelSizeAt(bounds.Center));
        painter.PushClip(area, Matrix4x4.CreateTranslation(0, 0, bounds.Center.Z));
        painter.BeginMasked();
        drawable.Draw(painter);
        // What was drawn since BeginMasked is the content; what follows is its mask. A stencil
        // takes precedence over Masking, and is not inverted.
        painter.BeginMask(inverted: !isStencilled && drawable.Masking == Masking.Outside);
        foreach (var entry in Seen)
        {
            // Only masks in this camera's view are found here.
            if (isStencilled ? IsStencilOf(drawable, entry.Drawable) : entry.Drawable is MaskView)
            {
                entry.Drawable.Draw(painter);
            }
        }
        painter.EndMasked();
        painter.PopClip();
    }

    /// <summary>
    /// Has proves that the other's material exists; the caller has already checked the drawable's.
    /// </summary>
    private static bool IsStencilOf(Drawable drawable, Drawable other) =>
        Has(other, Look.Stencil)
        && other.Material!.GetNumber(MaterialKeys.Stencil) == drawable.Material!.GetNumber(MaterialKeys.Stencil);

    /// <summary>A drawable in view. Of two at the same depth, the one made later is on top.</summary>
    internal readonly struct Entry(Drawable drawable) : IComparable<Entry>
    {
        /// <summary>
        /// The sorting order fills the upper 32 bits, so it outweighs the queue: order 1 with queue
        /// 0 comes after order 0 with queue 5000.
        /// </summary>
        private readonly long _rank =
            ((long)drawable.SortingOrder << 32) + (drawable.Material?.Queue ?? Material.DefaultQueue);
        private readonly float _depth = drawable.Node.Position.Z;
        private readonly int _id = drawable.Serial;

        public Drawable Drawable { get; } = drawable;

        /// <summary>
        /// Greater Z sorts first and so is drawn underneath. The sort is not stable, so the serial
        /// settles ties the same way in each frame.
        /// </summary>
        public int CompareTo(Entry other) =>
            _rank != other._rank ? _rank.CompareTo(other._rank)
            : _depth != other._depth ? other._depth.CompareTo(_depth)
            : _id.CompareTo(other._id);
    }
}
