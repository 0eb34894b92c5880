namespace Marrowvale.Engine.Controls;

/// <summary>Where a window or a test reports what the player does. The game sees it from the next frame on.</summary>
public static class InputFeed
{
    private static readonly Finger[] Fingers =
    [
        .. Enumerable.Range(0, Touches.MaxFingers).Select(id => new Finger(id)),
    ];
    private static readonly Queue<(Key Key, bool Down, string Text)> Keys = new();

    private static Vec2 _pointer;
    private static float _wheel;

    public static void FingerDown(int id, Vec2 position) => Report(id, TouchPhase.Began, position);

    public static void FingerMove(int id, Vec2 position) => Report(id, TouchPhase.Moved, position);

    public static void FingerUp(int id, Vec2 position) => Report(id, TouchPhase.Ended, position);

    /// <summary>Takes every finger and key away, as when the window loses the focus.</summary>
    public static void CancelAll()
    {
        foreach (var finger in Fingers)
        {
            finger.Report(TouchPhase.Cancelled, finger.LastReported);
        }
        foreach (var key in Keyboard.Held)
        {
            KeyUp(key);
        }
    }

    /// <summary>The mouse moved with no button held.</summary>
    public static void Hover(Vec2 position) => _pointer = position;

    public static void Wheel(float notches) => _wheel += notches;

    /// <summary>Reported again while the key is held, it repeats.</summary>
    public static void KeyDown(Key key) => Keys.Enqueue((key, true, ""));

    public static void KeyUp(Key key) => Keys.Enqueue((key, false, ""));

    public static void Text(string text) => Keys.Enqueue((Key.None, true, text));

    internal static void Deliver()
    {
        Touches.Current.Clear();
        foreach (var finger in Fingers)
        {
            if (finger.NextTouch() is { } touch)
            {
                Touches.Current.Add(touch);
            }
        }

        var position = Touches.Current is [{ Id: 0 } first, ..] ? first.Position : _pointer;
        Pointer.Delta = Pointer.WasPressed ? Vec2.Zero : position - Pointer.Position;
        Pointer.Position = position;
        Pointer.Wheel = _wheel;
        _wheel = 0;
        DeliverKeys();
    }

    private static void Report(int id, TouchPhase phase, Vec2 position)
    {
        if (id is >= 0 and < Touches.MaxFingers)
        {
            Fingers[id].Report(phase, position);
            _pointer = id == 0 ? position : _pointer;
        }
    }

    private static void DeliverKeys()
    {
        Keyboard.Pressed.Clear();
        Keyboard.StrokeList.Clear();
        while (Keys.TryDequeue(out var report))
        {
            if (report.Down)
            {
                Keyboard.StrokeList.Add(
                    new(report.Key, report.Text, Keyboard.IsHeld(Key.Shift), Keyboard.IsHeld(Key.Control))
                );
            }
            if (!report.Down)
            {
                Keyboard.Held.Remove(report.Key);
            }
            else if (report.Key != Key.None && Keyboard.Held.Add(report.Key))
            {
                Keyboard.Pressed.Add(report.Key);
            }
        }
    }

    /// <summary>Spreads one finger's reports over frames, so that not even the quickest click is lost.</summary>
    private sealed class Finger(int id)
    {
        private readonly Queue<(TouchPhase Phase, Vec2 Position)> _reports = new();
        private bool _reportedDown;
        private bool _down;
        private Vec2 _position;

        public Vec2 LastReported { get; private set; }

        public void Report(TouchPhase phase, Vec2 position)
        {
            // A second press, or a move or release without a press, is noise.
            if (_reportedDown != (phase == TouchPhase.Began))
            {
                _reportedDown = phase is TouchPhase.Began or TouchPhase.Moved;
                LastReported = position;
                _reports.Enqueue((phase, position));
            }
        }

        public Touch? NextTouch()
        {
            var before = _position;
            if (_reports.TryPeek(out var next) && next.Phase != TouchPhase.Moved)
            {
                _reports.Dequeue();
                _down = next.Phase == TouchPhase.Began;
                _position = next.Position;
                return new(id, next.Phase, _position, _down ? Vec2.Zero : _position - before);
            }
            // Moves get a frame of their own before the release, so a dragged thing is dropped where the finger left.
            while (_reports.TryPeek(out next) && next.Phase == TouchPhase.Moved)
            {
                _position = _reports.Dequeue().Position;
            }
            return _down
                ? new(id, _position == before ? TouchPhase.Stationary : TouchPhase.Moved, _position, _position - before)
                : null;
        }
    }
}
