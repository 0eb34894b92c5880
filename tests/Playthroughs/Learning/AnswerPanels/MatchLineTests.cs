/*
 * Draws lines between partners by dragging their heads and checks how they follow, land, fly back
 * and hint. The constructor asks one question, and the tests address its lines by row through Line
 * and End. Some use whole drags on the glass, others put down and lift single fingers to overlap
 * touches. Positions are compared with a tolerance of one unit, after enough time for the movement
 * to finish.
 */
using Brindle.MathsTemplate;
using static Marrowvale.Playing.LineDrawer;

namespace Marrowvale.Playthroughs.Learning.AnswerPanels;

public sealed class MatchLineTests : IDisposable
{
    private readonly LearningPlaytest _play = LearningPlaytest.SignedIn();
    private readonly AskedQuestion _asked;

    public MatchLineTests() => _asked = new AnswerRun(_play, new("MatchLine")).Next().Ready();

    public void Dispose() => _play.Dispose();

    [Fact]
    public void The_line_follows_its_head_which_flies_back_from_nothing()
    {
        var line = Line(_asked, 1);
        var home = line.DragObject.Position.XY;
        var away = home + new Vec2(120, 90);

        _play.FingerDown(home);
        _play.FingerMove(away);
        AssertNear(away, TipOf(line.LineTemplate));
        // While one line is held, the head of another takes no touches, so two cannot be drawn at
        // once.
        Assert.False(Line(_asked, 0).DragObject.Get<UiImage>()!.TakesTouches);
        _play.FingerUp();
        _play.Run(0.5f);

        AssertNear(home, line.DragObject.Position.XY);
        // Letting go over nothing is neither right nor wrong.
        Assert.Equal((0, 0), (_asked.Rights, _asked.Wrongs.Count));
        var hand = _asked.Panel<BrindleMatchLineTemplate>().brindleHand;
        // After some seconds without a touch the hint hand reaches the partner of row 0, the first
        // row still open.
        _play.Run(7.1f);
        AssertNear(End(_asked, 0, right: true).Position.XY, hand.Node.Position.XY);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_line_taken_straight_after_a_mistake_still_lands(int row)
    {
        _asked.TryMistake();

        // No time is run after the mistake, so the drag begins while the panel may still be
        // showing it. It must count all the same.
        _asked.Glass.Drag(
            Line(_asked, row).DragObject.Position.XY,
            End(_asked, row, right: true).Position.XY,
            seconds: 1
        );

        Assert.Equal(1, _asked.Rights);
    }

    [Fact]
    public void A_bee_touched_by_two_fingers_and_again_after_it_has_landed_holds_up_no_other()
    {
        var bee = Line(_asked, 2).DragObject.Position.XY;
        var flower = End(_asked, 2, right: true).Position.XY;

        _play.FingerDown(bee);
        _play.FingerDown(bee, finger: 1);
        _play.FingerMove(flower, seconds: 0.5f);
        // With two fingers on it the bee stays at home, although the first has already moved to
        // the flower.
        AssertNear(bee, Line(_asked, 2).DragObject.Position.XY);
        _play.FingerUp(finger: 1);
        _play.Run(0.15f);
        // Once the second finger is gone, the first alone decides where the bee lands, and lifting
        // it over the flower completes the line.
        _play.FingerUp();
        _play.Run(0.5f);
        AssertNear(flower, Line(_asked, 2).DragObject.Position.XY);
        // Touching the landed bee must not leave it held, as the other two lines could then not be
        // drawn.
        _asked.Glass.Tap(flower);
        foreach (var row in (int[])[1, 0])
        {
            _play.Run(2);
            _asked.Glass.Drag(Line(_asked, row).DragObject.Position.XY, End(_asked, row, right: true).Position.XY);
        }

        Assert.Equal((3, 0), (_asked.Rights, _asked.Wrongs.Count));
    }

    [Fact]
    public void Hint_lines_and_then_the_lines_themselves_lead_to_the_partners()
    {
        int[] rows = [0, 1, 2];
        _asked.AnswerWrong(until: () => _asked.Hints > 0);
        _play.Run(0.6f);
        // The hint uses lines of its own, so the child's lines are still free to be drawn.
        Assert.All(rows, row => AssertNear(End(_asked, row, true).Position.XY, TipOf(Line(_asked, row).HintLine)));

        _asked.AnswerWrong();
        _play.Run(4.1f);

        // After the third mistake the real lines go to their partners. Rights stays at 0, as the
        // child did not draw them.
        Assert.All(rows, row => AssertNear(End(_asked, row, true).Position.XY, TipOf(Line(_asked, row).LineTemplate)));
        Assert.Equal([1, 2, 3], _asked.Wrongs);
        Assert.Equal((1, 0), (_asked.Hints, _asked.Rights));
    }

    /// <summary>
    /// A line extends along its own x axis, so the point at its full width, taken into the world,
    /// is its far end, whatever its angle.
    /// </summary>
    private static Vec2 TipOf(UiRect line) => line.Node.ToWorld(new(line.Width, 0)).XY;

    private static void AssertNear(Vec2 expected, Vec2 actual) =>
        Assert.True(Vec2.Distance(expected, actual) < 1, $"{actual} is not at {expected}.");
}
