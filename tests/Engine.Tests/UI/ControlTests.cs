/*
 * Operates toggles, sliders, lists and text fields with simulated fingers, keys and wheel, and
 * compares their values and the events they raise. The helpers at the end build a field with its
 * label and a list with its content and bar, on the canvas of the fixture. Events are collected in
 * lists, so the assertions catch a missing, repeated or misordered event as well as a wrong value.
 */
namespace Marrowvale.Engine.Tests.UI;

public sealed class ControlTests : UiFixture
{
    [Fact]
    public void A_group_keeps_one_toggle_on_and_code_raises_the_event_too()
    {
        var group = Canvas.Node.Add<UiToggleGroup>();
        var heard = new List<string>();
        UiToggle Toggle(string name, float x) =>
            Image(name, at: new(x, 0))
                .Node.Add<UiToggle>(toggle =>
                {
                    toggle.Group = group;
                    toggle.Changed.Add(on => heard.Add($"{name} {on}"));
                });
        var a = Toggle("A", -300);
        var b = Toggle("B", 300);

        a.IsOn = true;
        World.TapUi("B");
        // The group won't let its chosen toggle go off, so this tap leaves B on but raises its
        // event with True again.
        World.TapUi("B");

        // The toggle that gives way reports before the new one does.
        Assert.Equal(["A True", "A False", "B True", "B True"], heard);
        Assert.Same(b, group.Chosen);
    }

    [Fact]
    public void A_slider_follows_the_finger_within_its_range()
    {
        // With 1000 pixels for a range of 10, one unit is 100 pixels and the value 5 lies at the
        // centre.
        var slider = Image("Slider", size: new(1000, 100))
            .Node.Add(() => new UiSlider { Max = 10, WholeNumbers = true });
        slider.Handle = Image("Handle", slider).Rect;
        var heard = new List<float>();
        slider.Changed.Add(heard.Add);

        slider.Value = 5;
        // The handle is 200 wide and centred here, so this tap lands on it and moves nothing,
        // though its place would round to 6. The next tap misses the handle: (500 - 310) / 100 =
        // 1.9, rounded to 2.
        World.Tap(Screen.Center + new Vec2(90, 0));
        World.Tap(Screen.Center + new Vec2(-310, 0));
        Assert.Equal([5, 2], heard);

        World.Drag(CentreOf(slider.Handle), new(1900, 0));
        // The finger goes past the end, so the value stops at 10 and the handle at 960 + 500 =
        // 1460.
        Assert.Equal((10, 1460), (slider.Value, CentreOf(slider.Handle).X));
    }

    [Fact]
    public void A_list_takes_the_finger_from_its_buttons_springs_back_and_glides_to_its_end()
    {
        var view = ScrollView();
        var clicked = false;
        Image("Item", view.Content, size: new(400, 2000)).Node.Add<UiButton>().Clicked.Add(() => clicked = true);

        World.FingerDown(Screen.Center);
        World.FingerMove(Screen.Center + new Vec2(0, -150));
        // The content can scroll 2000 - 400 = 1600 pixels. Following the finger fully, 150 pixels
        // would give about 1.094, so the upper bound proves that the pull past the edge is
        // resisted.
        Assert.InRange(view.VerticalPosition, 1.01f, 1.09f);
        World.FingerUp();
        World.Run(1);
        Assert.Equal(1, view.VerticalPosition, 1e-4f);

        // Lifting without a rest keeps the speed. The finger covers just 500 of the 1600 pixels,
        // and the glide must do the remainder.
        World.Drag(Screen.Center, Screen.Center + new Vec2(0, 500), seconds: 0.1f, rest: 0);
        World.Run(3);
        Assert.Equal(0, view.VerticalPosition, 1e-4f);
        Assert.False(clicked);
    }

    [Fact]
    public void The_bar_the_wheel_and_the_position_move_the_same_content()
    {
        var view = ScrollView();
        var heard = new List<float>();
        // Lets the list settle before listening, so that changes from its set-up are not heard.
        World.Step();
        view.Changed.Add(position => heard.Add(position.Y));

        view.Bar!.Value = 0.25f;
        World.Step();
        view.VerticalPosition = 0.5f;
        World.Step();
        // The wheel acts on what lies under the pointer, so the pointer has to be over the list
        // first.
        InputFeed.Hover(Screen.Center);
        World.TurnWheel(-50);

        // One event per change shows that bar and list don't answer each other with further
        // events. The handle size is the visible share, 400 / 2000 = 0.2.
        Assert.Equal([0.25f, 0.5f, 0], heard);
        Assert.Equal((0, 0.2f), (view.Bar.Value, view.Bar.HandleSize));
    }

    [Fact]
    public void A_field_is_edited_with_caret_selection_and_clipboard()
    {
        var field = Field("Name");
        World.TypeInto("Name", "<b>Ada😀");
        // The emoji takes two chars in a string, yet one Backspace must remove it whole. The tag
        // stays visible as typed text.
        World.Press(Key.Backspace);
        Assert.Equal("<b>Ada", field.Label.Layout.ShownText);

        World.PressWith(Key.Shift, Key.Left);
        World.PressWith(Key.Control, Key.X);
        // Cutting the last letter left "<b>Ad". Caret place 3 lies between the tag and the A, so
        // the paste gives "<b>aAd".
        World.Tap(field.Label.Rect.ToScreen(field.Label.Layout.CaretBox(3)).Center);
        World.PressWith(Key.Control, Key.V);
        Assert.Equal("<b>aAd", field.Text);

        field.Text = "";
        field.DigitsOnly = true;
        field.CharacterLimit = 4;
        Clipboard.Text = "12-34\n56";
        // The paste is filtered before it is cut: dash and line break drop out, and four digits
        // remain of 123456.
        World.PressWith(Key.Control, Key.V);
        Assert.Equal("1234", field.Text);
    }

    [Fact]
    public void A_masked_field_neither_shows_nor_copies_its_text()
    {
        var field = Field("Password");
        field.Masked = true;
        Clipboard.Text = "before";
        World.TypeInto("Password", "shell");
        World.PressWith(Key.Control, Key.A);
        World.PressWith(Key.Control, Key.C);
        // Copying leaves the clipboard as it was, and the label holds one dot for each of the five
        // letters.
        Assert.Equal(("shell", "•••••", "before"), (field.Text, field.Label.Text, Clipboard.Text));

        field.Masked = false;
        Assert.Equal("shell", field.Label.Text);
    }

    [Fact]
    public void Editing_ends_once_on_tab_enter_or_a_tap_elsewhere()
    {
        var first = Field("First", 300);
        var second = Field("Second");
        var ended = new List<string>();
        first.EditEnded.Add(ended.Add);
        second.EditEnded.Add(ended.Add);

        // With no field focused, Tab goes to the first one.
        World.Press(Key.Tab);
        Assert.True(first.IsFocused);
        World.Type("a");
        World.Press(Key.Tab);
        World.Type("b");
        World.Press(Key.Enter);
        // Enter has ended the editing, so these letters reach no field.
        World.Type("lost");
        World.TypeInto("First", "c");
        World.Tap(new(5, 5));

        // The last entry is "c" and not "ac", so typing into First again replaced its earlier
        // text.
        Assert.Equal(["a", "b", "c"], ended);
    }

    private UiInputField Field(string name, float y = 0) =>
        Image(name, at: new(0, y), size: new(600, 100))
            .Node.Add<UiInputField>(field => field.Label = Box("Text", field, size: new(560, 80)).Node.Add<UiLabel>());

    private UiScrollView ScrollView() =>
        Image("List", size: new(400, 400))
            .Node.Add<UiScrollView>(view =>
            {
                // The centre is 800 below that of the list, so the top edges meet: -800 + 1000 =
                // 200. The list therefore starts at position 1.
                view.Content = Box("Content", view, new(0, -800), new(400, 2000));
                view.Bar = Box("Bar").Node.Add<UiScrollBar>();
            });
}
