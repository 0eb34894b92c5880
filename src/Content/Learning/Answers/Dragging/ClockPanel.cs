/*
 * Assembles the node tree of a clock exercise and hands its parts to the template and the clock
 * handler. Build stacks the face from back to front: the hint layer, the minute hand, the hour
 * hand, then the hub over the point where they meet. AddHand makes the hint hands and the real
 * ones alike, so a hint can lie exactly over the hand it stands for.
 */
using Brindle.MathsTemplate;
using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Learning;

/// <summary>A smiling alarm clock. The hours and their hand are red, the minutes and theirs blue.</summary>
internal static class ClockPanel
{
    private const float HourTip = 140;
    private const float MinuteTip = 250;

    /// <summary>How far the drawing of a hand reaches behind the hub.</summary>
    private const float Tail = 40;

    public static Node Build()
    {
        var panel = DragArt.NewPanel<BrindleClockTemplate>("Clock");
        var lower = panel.lowerPanel.Hidden();
        // The layer starts inactive, at zero scale and transparent, so all three must change
        // before the clock can be seen.
        lower.LocalScale = Vec3.Zero;
        lower.Get<UiGroup>()!.Alpha = 0;

        var clock = lower.AddImage("Face", DragArt.Of("Clock", "Face")).At(-200, 10).Node.Add<BrindleClockHandler>();
        clock.hintCanvasGroup = clock.AddLayer("Hint").Hidden().Node;
        clock.HintMinuteHandPivot = AddHand(clock.hintCanvasGroup, "HintMinuteHand", MinuteTip).Untouchable();
        clock.HintHourHandPivot = AddHand(clock.hintCanvasGroup, "HintHourHand", HourTip).Untouchable();
        clock.MinuteHandPivot = AddHand(clock.Node, "MinuteHand", MinuteTip);
        clock.HourHandPivot = AddHand(clock.Node, "HourHand", HourTip);
        clock.AddImage("Hub", DragArt.Of("Clock", "Hub")).Untouchable();

        var reading = lower.AddBoard("Reading", 500, 260).At(560, -90);
        reading.AddFriend(2, size: 1.2f);
        clock.timeText = reading.AddCardText(130, margin: 40);

        panel.brindleClock = clock;
        panel.brindleHoverHand = lower.AddHintHand();
        panel.TouchBlocker = panel.AddWideBlocker();
        return panel.Node;
    }

    private static Node AddHand(Node face, string part, float tip)
    {
        var hand = face.AddImage(part, DragArt.Of("Clock", part)).Rect;
        // The pivot lies 40 above the drawing's lower edge, so the hand turns about the hub and
        // not about its end.
        hand.Pivot = new(0.5f, Tail / hand.Height);
        hand.AnchoredPosition = Vec2.Zero;
        // Measured from the lower edge: 40 + 250 = 290 for a minute hand, which is 250 from the
        // hub.
        hand.AddBox("Tip").Anchored(Alignment.Bottom, 0, Tail + tip);
        return hand.Node;
    }
}
