using System.Numerics;

namespace Marrowvale.Engine.Media;

// The page as a part of the UI: it fills the node's rectangle and gets one finger, the last to come down on it. One that
// is dragging keeps it; one that rests, as a thumb does that holds the screen, does not, even if it has slipped a little.
public sealed partial class WebView : IPressListener, IDragListener
{
    private const float LeastLaidOutSide = 200;
    private const float RestSeconds = 1;

    private Vec2 _pageSize;
    private PointerEvent? _finger;
    private Vec2 _lastPlace;
    private float _lastMove;

    public override bool Covers(Vec2 screenPoint) => IsSeen && base.Covers(screenPoint);

    public override void Draw(Painter painter, in Matrix4x4 matrix, Rgba colour)
    {
        if (IsSeen)
        {
            painter.DrawQuad(Texture, Rect.Area, new Rect(0, 0, 1, 1), matrix, colour);
        }
    }

    void IPressListener.OnPointerDown(PointerEvent pointer)
    {
        var moves = Clock.RealTime < _lastMove + RestSeconds;
        if (moves && _finger is { IsDragging: true } && _finger.FingerId != pointer.FingerId)
        {
            return;
        }
        if (_finger != null)
        {
            Point(PagePointer.Release, _finger);
        }
        Point(PagePointer.Press, _finger = pointer);
    }

    // Listening keeps a scroll view above from taking the finger; the page gets even the smallest move in FollowFinger.
    void IDragListener.OnDrag(PointerEvent pointer) => FollowFinger();

    void IPressListener.OnPointerUp(PointerEvent pointer)
    {
        if (_finger == pointer)
        {
            _finger = null;
            Point(PagePointer.Release, pointer);
        }
    }

    private void FollowFinger()
    {
        if (_finger != null && PlaceOf(_finger) != _lastPlace)
        {
            _lastMove = Clock.RealTime;
            Point(PagePointer.Drag, _finger);
        }
    }

    private void Point(PagePointer action, PointerEvent pointer) => _page?.Point(action, _lastPlace = PlaceOf(pointer));

    private Vec2 PlaceOf(PointerEvent pointer)
    {
        var local = Rect.ToLocal(pointer.Position);
        var area = Rect.Area;
        return new Vec2((local.X - area.X) / area.Width, (area.Max.Y - local.Y) / area.Height) * _pageSize;
    }

    /// <summary>The page takes the shape that the rectangle has when it opens; the screen's, if that is not laid out yet.</summary>
    private Vec2 MeasurePage()
    {
        var size = Rect.ScreenArea.Size;
        return size.X < LeastLaidOutSide || size.Y < LeastLaidOutSide
            ? Screen.Size
            : new Vec2(MathF.Round(MathF.Min(size.X, Screen.Width)), MathF.Round(MathF.Min(size.Y, Screen.Height)));
    }
}
