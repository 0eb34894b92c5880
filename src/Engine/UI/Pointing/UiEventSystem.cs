/*
 * Routes a frame's touches, then the wheel, then the key strokes. Each finger that goes down while
 * a system runs gets a Gesture, kept by finger id until the touch ends or is cancelled. The state
 * is static and shared by all instances, which only switch routing on by being in Running.
 */
namespace Marrowvale.Engine.UI.Pointing;

/// <summary>Lets fingers reach the UI. There may be several: all canvases take touches while any of them runs.</summary>
public sealed class UiEventSystem : Component
{
    private static readonly ActiveList<UiEventSystem> Running = new();
    private static readonly Gesture?[] Gestures = new Gesture?[Touches.MaxFingers];
    /// <summary>
    /// Set when a finger goes down and kept until that id begins again, so a touch stays hidden or
    /// visible wherever it slides.
    /// </summary>
    private static readonly bool[] Swallowed = new bool[Touches.MaxFingers];

    /// <summary>The oldest one that runs, if any does.</summary>
    public static UiEventSystem? Current => Running.Count > 0 ? Running[0] : null;

    /// <summary>The input field that has the keyboard. Buttons never stay selected.</summary>
    public static Node? Selected
    {
        // An inactive node reads as null but is not forgotten: it is selected again once it is
        // active.
        get => field == null || !field.IsActive ? null : field;
        set;
    }

    public static bool IsPointerOverUi => IsOverUi(Pointer.Position);

    /// <summary>What is selected when this system starts to run.</summary>
    public Node? FirstSelected { get; set; }

    public static bool IsOverUi(Vec2 point) => Running.Count > 0 && UiSystem.ElementAt(point) is not null;

    public override void OnActivate()
    {
        Running.Add(this);
        // Without a first node the selection stays, but an inactive one is dropped here, since the
        // getter gives null for it.
        Selected = FirstSelected.OrNull() ?? Selected;
    }

    public override void OnDeactivate() => Running.Remove(this);

    internal static void RouteInput()
    {
        Touches.Unswallowed.Clear();
        foreach (var touch in Touches.Current)
        {
            if (touch.Phase == TouchPhase.Began)
            {
                // Asked before Route, whose listeners may change what lies under the finger.
                Swallowed[touch.Id] = IsCovered(touch.Position);
            }

            if (!Swallowed[touch.Id])
            {
                Touches.Unswallowed.Add(touch);
            }

            Route(touch);
        }

        if (Pointer.Wheel != 0)
        {
            RouteWheel();
        }

        foreach (var stroke in Keyboard.StrokeList)
        {
            // Selected is read anew for each stroke, so a stroke that moves it also redirects
            // those after it.
            if (Selected?.Get<UiInputField>() is { IsUsable: true } field)
            {
                field.Apply(stroke);
            }
            else if (stroke.Key == Key.Tab && Running.Count > 0)
            {
                UiInputField.FocusFirst();
            }
        }
    }

    /// <summary>
    /// The root canvas decides, whatever a canvas nested in it says.
    /// </summary>
    private static bool IsCovered(Vec2 point) => UiSystem.ElementAt(point)?.Canvas?.Root.SwallowsTouches ?? false;

    private static void Route(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began && Running.Count > 0)
        {
            (Gestures[touch.Id] = new Gesture(touch)).Press();
        }
        else if (Gestures[touch.Id] is { } gesture)
        {
            // When the last system stops, held gestures end as cancelled, without a click or a
            // drop.
            var cancelled = touch.Phase == TouchPhase.Cancelled || Running.Count == 0;
            if (!cancelled)
            {
                // Follow comes first, so that Release judges the click by the final position.
                gesture.Follow(touch);
            }

            if (cancelled || touch.IsOver)
            {
                Gestures[touch.Id] = null;
                gesture.Release(cancelled);
            }
        }
    }

    private static void RouteWheel()
    {
        if (
            Running.Count > 0
            && UiSystem.ElementAt(Pointer.Position)?.GetAbove<UiScrollView>() is { IsRunning: true } view
        )
        {
            view.TurnWheel(Pointer.Wheel);
        }

        if (IsCovered(Pointer.Position))
        {
            Pointer.Wheel = 0;
        }
    }
}
