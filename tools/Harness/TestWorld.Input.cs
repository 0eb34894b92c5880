namespace Marrowvale.Harness;

// Fingers and keys by script. Positions are screen pixels, and each call steps the frames that it takes.
public partial class TestWorld
{
    private readonly Vec2[] _fingers = new Vec2[Touches.MaxFingers];

    public Vec2 FingerPosition(int finger = 0) => _fingers[finger];

    public void FingerDown(Vec2 at, int finger = 0)
    {
        InputFeed.FingerDown(finger, _fingers[finger] = at);
        Step();
    }

    /// <summary>Slides a finger that is down to a point, at an even speed.</summary>
    public void FingerMove(Vec2 to, float seconds = 0.25f, int finger = 0)
    {
        var from = _fingers[finger];
        var frames = Math.Max(1, Maths.RoundToInt(seconds / FrameSeconds));
        for (var i = 1; i <= frames; i++)
        {
            InputFeed.FingerMove(finger, _fingers[finger] = Vec2.Lerp(from, to, (float)i / frames));
            Step();
        }
    }

    public void FingerUp(int finger = 0)
    {
        InputFeed.FingerUp(finger, _fingers[finger]);
        Step();
    }

    public void Tap(Vec2 at, int finger = 0)
    {
        FingerDown(at, finger);
        Step(2);
        FingerUp(finger);
    }

    /// <summary>Presses, slides, rests so that what is dragged can catch up, and lets go. With no rest it is a swipe.</summary>
    public void Drag(Vec2 from, Vec2 to, float seconds = 0.25f, float rest = 0.2f, int finger = 0)
    {
        FingerDown(from, finger);
        FingerMove(to, seconds, finger);
        Run(rest);
        FingerUp(finger);
    }

    public void Press(Key key)
    {
        InputFeed.KeyDown(key);
        Step();
        InputFeed.KeyUp(key);
        Step();
    }

    public void Type(string text)
    {
        InputFeed.Text(text);
        Step();
    }

    public void TurnWheel(float notches)
    {
        InputFeed.Wheel(notches);
        Step();
    }
}
