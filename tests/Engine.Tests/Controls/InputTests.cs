/*
 * Feeds raw finger and key events in between frames and checks what the following frames report.
 */
namespace Marrowvale.Engine.Tests.Controls;

public sealed class InputTests
{
    [Fact]
    public void Clicks_quicker_than_a_frame_are_spread_over_frames()
    {
        using var world = new TestWorld();
        // A lift with no touch before it leaves no trace in the list below.
        InputFeed.FingerUp(0, Vec2.Zero);
        InputFeed.FingerDown(0, new(1, 1));
        InputFeed.FingerMove(0, new(5, 1));
        // Moves waiting for the same frame merge into the last position, while a begin and an end
        // take a frame each.
        InputFeed.FingerMove(0, new(9, 1));
        InputFeed.FingerUp(0, new(9, 1));
        InputFeed.FingerDown(0, new(2, 2));

        var seen = new List<string>();
        for (var frame = 0; frame < 7; frame++)
        {
            // Four frames use up the queue and the fifth finds the finger at rest. Cancelling
            // before the sixth ends the touch, and the seventh reports nothing.
            if (frame == 5)
            {
                InputFeed.CancelAll();
            }
            world.Step();
            seen.AddRange(Touches.All.Select(touch => $"{touch.Phase} {touch.Position}"));
        }

        Assert.Equal(
            ["Began (1, 1)", "Moved (9, 1)", "Ended (9, 1)", "Began (2, 2)", "Stationary (2, 2)", "Cancelled (2, 2)"],
            seen
        );
    }

    [Fact]
    public void A_repeating_key_strikes_again_but_is_pressed_once()
    {
        using var world = new TestWorld();
        InputFeed.KeyDown(Key.Escape);
        world.Step();
        Assert.True(Keyboard.WasPressed(Key.Escape));

        // No release came in between, so this is a repeat: it gives a stroke but not a new press.
        InputFeed.KeyDown(Key.Escape);
        world.Step();
        Assert.False(Keyboard.WasPressed(Key.Escape));
        Assert.Single(Keyboard.Strokes);
    }
}
