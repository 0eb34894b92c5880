/*
 * Shows pages of the widget gallery in a test world and works them by finger, keyboard and
 * scrolling, as a player would. The tests check layout, garbage, response to a press and contrast.
 * One test turns on the harness itself, since the others rely on it to report clipped or covered
 * widgets.
 */
using Marrowvale.Content.Widgets;

namespace Marrowvale.Playthroughs.Things.Widgets;

public sealed class WidgetTests : IDisposable
{
    /// <summary>
    /// These are builders and not finished nodes, so a page is made only when it is shown.
    /// </summary>
    private static readonly Func<Node>[] Pages =
    [
        WidgetGallery.Controls,
        WidgetGallery.Icons,
        WidgetGallery.ListsAndText,
        WidgetGallery.Question,
    ];

    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void No_page_of_the_gallery_clips_its_text_or_makes_garbage()
    {
        foreach (var page in Pages)
        {
            var screen = _world.ShowUi(page);
            _world.Run(0.5f);
            Assert.Empty(_world.ClippedTexts());

            // Drawing once first keeps the cost of a first picture out of the count. After that,
            // one step of the game loop may not allocate a single byte on this thread.
            _world.Picture(160, 90);
            var before = GC.GetAllocatedBytesForCurrentThread();
            GameLoop.Step(TestWorld.FrameSeconds);
            // The screen's name is in both tuples only so that a failure tells which page it was.
            Assert.Equal((screen.Name, 0), (screen.Name, GC.GetAllocatedBytesForCurrentThread() - before));
            screen.Root.DestroyNow();
        }
    }

    [Fact]
    public void A_press_is_answered_in_its_own_frame_by_a_squeeze_and_a_sound()
    {
        _world.ShowUi(WidgetGallery.Controls);
        var button = _world.FindUi("Buttons/Play").Get<UiButton>()!;

        _world.FingerDown(_world.PointOn(button.Node));
        // No time runs between the touch and these checks, so an answer that came a frame late
        // would fail.
        Assert.True(button.ShownScale < 1);
        Assert.Equal([WidgetSounds.PressName], _world.Sounds.Played);

        _world.FingerUp();
        _world.Run(0.5f);
        Assert.Equal(1, button.ShownScale);
    }

    [Fact]
    public void The_form_and_the_list_can_be_worked_by_hand()
    {
        _world.ShowUi(WidgetGallery.Controls);
        var slider = _world.FindUi("Volume").Get<UiSlider>()!;
        _world.SlideUi(slider, 0.2f);
        _world.TypeInto("E-mail address", "ada@example.org");
        _world.TapUi("I have read the terms");
        Assert.Equal(0.2f, slider.Value, 0.01f);
        Assert.Equal(
            (true, false, false),
            (_world.ShowsUi("ada@example.org"), _world.ShowsUi("E-mail address"), _world.ShowsUi("Box/Tick"))
        );

        _world.ShowUi(WidgetGallery.ListsAndText);
        // The row is out of reach until the list is scrolled, so the tap below also proves the
        // scrolling.
        Assert.False(_world.CanTapUi("Ines"));
        _world.ScrollUiTo("Ines");
        _world.TapUi("Ines");
        Assert.Equal("Ines", _world.FindUi("List").Get<UiToggleGroup>()!.Chosen!.Name);
    }

    [Fact]
    public void The_harness_reports_what_is_covered_or_clipped()
    {
        var screen = _world.ShowUi(WidgetGallery.Controls);
        screen.AddLabel("Tiny", "Far too many words for this box", 120, 50);
        _world.ShowUi(WidgetGallery.Question);
        _world.Run(0.5f);

        // Exactly one clipped text is expected, so a false report about any other label fails as
        // well.
        Assert.Contains("Tiny", Assert.Single(_world.ClippedTexts()));
        Assert.Contains("Dialog", Assert.Throws<InvalidOperationException>(() => _world.TapUi("Back")).Message);
        _world.TapUi("Card/Close");
        Assert.False(_world.ShowsUi("Dialog"));
    }

    [Fact]
    public void Words_have_enough_contrast_on_cards_and_buttons()
    {
        static float Light(float channel) => MathF.Pow((channel + 0.055f) / 1.055f, 2.4f);
        // The 0.05 is the term that the usual contrast formula adds to both sides. White comes to
        // 1.05 and black to just over 0.05, a contrast of nearly 21.
        static float Brightness(Rgba c) => 0.2126f * Light(c.R) + 0.7152f * Light(c.G) + 0.0722f * Light(c.B) + 0.05f;
        static float Contrast(Rgba a, Rgba b) =>
            MathF.Max(Brightness(a) / Brightness(b), Brightness(b) / Brightness(a));

        Assert.All(
            [Palette.Ink, Palette.SoftInk, Palette.ErrorInk, Palette.LinkInk],
            ink => Assert.True(Contrast(ink, Palette.Cream) >= 4.5f)
        );
        // The tones come from the enum, so a new one is checked without any change here. The
        // colour is read at the middle of the pill.
        Assert.All(
            Enum.GetValues<Tone>(),
            tone =>
                Assert.True(
                    Contrast(Palette.TextOn(tone), WidgetArt.Pill(tone).Texture.ColourAt(new(0.5f, 0.5f))) >= 4.5f
                )
        );
    }
}
