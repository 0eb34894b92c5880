/*
 * Builds the slider question's screen as one node tree and hands its parts to a SliderTemplate,
 * which then receives the slider's changes and the pointer's presses and releases. Build lays out
 * the ruler and the holder for the stops, and AddSlider adds the track with the snail as its
 * handle and a bubble for the value. The lower panel and the bubble start hidden and the slider
 * takes no input yet, so the screen stays inert until these are switched on.
 */
using Brindle.MathsTemplate;
using Marrowvale.Content.Widgets;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Content.Learning;

/// <summary>The slider: a snail that the child leads along a number line.</summary>
internal static class SliderPanel
{
    private const float TrackWidth = 1440;
    private const float Margin = 130;

    /// <summary>The board leaves room for the snail and its bubble, which must not hide the things to count.</summary>
    private const float BoardScale = 0.84f;

    public static Node Build()
    {
        var panel = Ui.Screen("Slider").Add<SliderTemplate>();
        panel.boards = Boards.AddTo(panel.Node, BoardScale);
        panel.lowerPanel = panel.AddLayer("LowerPanel").Hidden().Node;
        var bottom = panel.lowerPanel.AddBox("BottomPanel").At(20, -338).Node;
        panel.bottomPanel = bottom.Pops<TweenPanel>();

        // The card is 1440 + 2 * 130 = 1700 wide, which leaves a margin of 130 at either end of
        // the track.
        var ruler = bottom.AddAnswerCard("Ruler", Tone.Green, TrackWidth + 2 * Margin, 172).Untouchable();
        panel.sliderPanelRect = ruler.Rect;
        panel.bottomPanelRectOriginal = ruler.Rect.Size;
        panel.m_textParent = bottom.AddBox("Stops").At(0, -10).Node;
        panel.m_textTemplate = new(Stop);
        AddSlider(panel, bottom);
        return panel.Node;
    }

    private static Node Stop()
    {
        var label = Ui.Root.AddLabel("Stop", "", 126, 104, 80).Bolded().Set(it => it.Wraps = false);
        label.AddImage("Tick", WidgetArt.Dot, 22, 22).Tinted(Rgba.Hex("#3c8448")).At(0, 56).Untouchable();
        return label.Node;
    }

    private static void AddSlider(SliderTemplate panel, Node bottom)
    {
        var track = bottom.AddBox("Track", TrackWidth, 300).At(0, 60);
        panel.m_sliderRect = track;
        panel.sliderRectOriginal = track.Size;
        // Negative insets widen the touch area by that same margin, so a finger just beyond either
        // end of the track still counts.
        track.AddBlocker("Touch").Stretched(-Margin, 0, -Margin, 0);

        var handle = track.AddBox("Handle", 200, 300);
        handle.AddBlocker("Touch");
        var snail = handle.AddImage("Snail", AnswerLook.Picture("snail"), 187, 145).At(0, 80).Pivoted(Alignment.Bottom);
        snail.Node.Plays(new MotionClip("Breathe", 1.8f).Looping().Squash("", 1, 0.94, 1));
        AddBubble(panel, handle);
        panel.m_sliderParticle = handle.AddRightSpark().At(0, 150);

        // The handle has to be built before this, since the slider is given it here.
        panel.m_slider = track.Node.Add(() => new UiSlider { Handle = handle, Interactable = false });
        panel.m_slider.Pressed.Bind(WidgetSounds.Press);
        panel.m_slider.Changed.Bind(_ => panel.OnSliderValueChange());
        var touches = track.Node.Add<UiEventTrigger>();
        touches.On(PointerAction.Down).Bind(_ => panel.OnPointerDown());
        touches.On(PointerAction.Up).Bind(_ => panel.OnPointerUp());
    }

    private static void AddBubble(SliderTemplate panel, UiRect handle)
    {
        var bubble = handle.AddBubble("Bubble", 200, 130).At(40, 238).Pivoted(Alignment.Bottom);
        panel.m_sliderValueText = bubble.AddCaption("", 92, margin: 4);
        panel.m_sliderHandlePopup = bubble.Untouchable().Hidden().Node;
    }
}
