/*
 * Checks account screens for missing or clipped Spanish texts, then plays parts that the usual way
 * through the program leaves out. Some tests press their way through a running program, while
 * others build a page, a scroll row or an age wheel from single nodes and set its fields by hand.
 * Such widgets act only as time passes, so Run or Step has to come between building one and
 * checking it. Several older entry points are called directly, because the tests reach them by no
 * button.
 */
using Brindle.UI;
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Accounts;

/// <summary>The screens' texts, and the screens and widgets that a family's usual way does not pass.</summary>
public sealed class SidePartTests
{
    [Fact]
    public void Every_text_is_translated_and_fits_in_the_longer_language()
    {
        // A new world is started for each screen and disposed at the end of its turn, so no screen
        // inherits anything from the one before.
        foreach (var (name, signedIn, open) in AccountTour.Screens)
        {
            using var play = AccountTour.Start(signedIn, "es-ES");
            open(play);
            play.Run(0.5f);
            // A text with an underscore is taken for a key that was never translated. The screen's
            // name goes in front of each finding, so a failure tells where to look.
            Assert.Empty(
                play.ClippedTexts()
                    .Concat(play.ShownTexts().Where(text => text.Contains('_')))
                    .Select(text => $"{name}: {text}")
            );
        }
    }

    [Fact]
    public void Terms_come_back_only_when_neither_accepted_nor_skipped()
    {
        using var play = SignedIn();
        // A signed-in family has accepted the terms, so the first check shows nothing.
        BrindleTerms.Instance.CheckTerms();
        Assert.False(play.ShowsUi("TermsPanel"));
        BrindlePlayerPrefs.SavePrefs(SdkKeys.TermsAccepted, 0);
        BrindleTerms.Instance.CheckTerms();
        play.Run(0.5f);
        // When the terms come back they can be read and closed, but offer no button to accept
        // them.
        Assert.False(play.ShowsUi("Card/Accept"));
        play.Click("TermsPanel/Card/Close");

        // Acceptance is still 0 here, so it is the skipped sign-up alone that keeps the panel
        // away.
        BrindlePlayerPrefs.SavePrefs(SdkKeys.SkippedSignup, 1);
        BrindleTerms.Instance.CheckTerms();
        Assert.False(play.ShowsUi("TermsPanel"));
    }

    [Fact]
    public void A_guest_reads_the_benefits_and_a_failed_sign_up_keeps_the_form()
    {
        using var play = SignedIn();
        BrindleUpdateUser.ShowScreen();
        play.Step();
        play.Click("UpdateUserPanel/Why");
        foreach (var page in new[] { "ScreenShot1", "ScreenShot2", "ScreenShot3" })
        {
            play.Click(page + "/Next");
        }
        play.TypeInto("EmailField", "guest@example.org");
        // An address alone is not enough; the button stays dead until a password is typed too.
        Assert.False(play.CanTapUi("RegisterButton"));
        play.TypeInto("PasswordField", "otter-42");
        play.Break("/apis", Fault.NoConnection);
        play.Click("RegisterButton");
        Assert.True(play.ShowsMessage && play.ShowsUi("UpdateUserPanel") && !play.OverlayIsUp);
        Assert.False(BrindleUpdateUser.GetFinishedUpdatingUser());
    }

    /// <summary>
    /// There is no French text in the data, so a French device falls back to the English one, while
    /// a Spanish device gets its own.
    /// </summary>
    [Theory]
    [InlineData("es-ES", "Gatos")]
    [InlineData("fr-FR", "Cats")]
    public void A_page_with_its_own_data_builds_items_in_the_devices_language(string locale, string title)
    {
        using var play = Cold(_ => Device.Locale = locale);
        var page = new Node("Page").Add<OnboardingPageSettings>();
        page.ScrollView = page.Node;
        // The page calls this to build one item for each entry of its data. The item only needs
        // its Title set here; the page fills in the text and the ids.
        page.TemplateData = new(() =>
        {
            var label = Ui.Root.AddLabel("Item", "", 300, 100);
            return label.Node.Add(() => new OnBoardingPageSpecific { Title = label }).Node;
        });
        var cats = new PageDataLanguages
        {
            en_us = new() { text = "Cats" },
            es = new() { text = "Gatos" },
        };
        page.DataValue = [new() { languages = cats, interestid = 12 }, new() { languages = cats, interestid = 7 }];
        page.CreateTemplate();
        // Items keep the order of the data: the id comes from the entry, 12 and then 7, and
        // objCount is the position, 0 and then 1.
        Assert.Equal(
            [(title, 12, 0), (title, 7, 1)],
            page.GetAllBelow<OnBoardingPageSpecific>().Select(item => (item.Title.Text, item.Id, item.objCount))
        );
    }

    [Fact]
    public void A_drifting_row_moves_its_dots_until_it_is_touched()
    {
        using var play = Cold();
        var canvas = Ui.Canvas();
        var view = canvas.AddScrollList("Row", 400, 200, horizontal: true);
        view.Content.AddBox("Wide", 2400, 100);
        // The speed is a share of the whole way per second, so one second at 0.5 ends at position
        // 0.5 whatever the width of the row.
        var drift = view.Node.Add(() => new GetStartedScrollRect { scrollRect = view, scrollSpeed = 0.5f });
        UiImage[] dots = [canvas.AddImage("A"), canvas.AddImage("B"), canvas.AddImage("C")];
        view.Node.Add(() => new PickAvatarScroll { horizontalscroll = view.Bar!, counters = dots });

        play.Run(1);
        // From the touch on the row must stand still, so the second that follows adds nothing to
        // the position.
        drift.BeginDrag();
        play.Run(1);
        Assert.Equal(0.5f, view.HorizontalPosition, 0.03f);
        // Halfway along three dots is the middle one, which grows from 14 to 28 and becomes fully
        // opaque.
        Assert.Equal([(14f, 0.55f), (28, 1), (14, 0.55f)], dots.Select(dot => (dot.Rect.Width, dot.Colour.A)));
    }

    [Fact]
    public void The_carousel_can_be_stepped_round_by_hand()
    {
        using var play = Cold();
        play.RunThroughStartUp();
        var carousel = DynamicOnBoardingGetStarted.Current!.carousel;
        // Stopped first, or the carousel's own timer could turn a page between the steps made by
        // hand.
        carousel.Stopcorousel();
        foreach (var page in new[] { 1, 2, 0 })
        {
            carousel.UpdateScreens();
            // Exactly one screen may be active after each step, and after page 2 the row begins
            // again at 0.
            Assert.Same(carousel.screens[page], Assert.Single(carousel.screens, screen => screen.IsActive));
            Assert.Equal(carousel.value1, carousel.counters[page].Rect.Size);
        }
    }

    /// <summary>
    /// The middle band still holds height 40 but no longer 41, where the text shrinks from 48 to 38
    /// and confirming leaves the shown age empty. At 141, which is 41 beyond the upper marker, the
    /// smallest size applies.
    /// </summary>
    [Theory]
    [InlineData(40, 48, "7")]
    [InlineData(41, 38, "")]
    [InlineData(141, 32, "")]
    public void The_small_wheel_confirms_only_the_age_in_its_middle_band(float height, float size, string shown)
    {
        using var world = new TestWorld();
        var age = Ui.Root.AddTileButton("Age", "7");
        age.Node.Position = new(0, height, 0);
        var finder = age.Node.Add(() =>
            new PositionFinderLandscape
            {
                Selector1 = Marker(0),
                Selector2 = Marker(100),
                Selector3 = Marker(-100),
                continueAge = Ui.Root.AddPillButton("Confirm", ""),
                ageContainer = Ui.Root.AddLabel("Shown", "", 100, 100),
            }
        );
        // The wheel sorts the age into a band as time passes, so it has to run before the button
        // is pressed.
        world.Run(0.1f);
        finder.continueAge.Clicked.Raise();
        Assert.Equal((size, shown), (age.Label.FontSize, finder.ageContainer.Text));

        static Node Marker(float y) => new() { LocalPosition = new(0, y) };
    }

    [Fact]
    public void The_older_gates_routines_run_the_saved_actions()
    {
        using var play = SignedIn();
        var gate = BrindleParentalControl.INSTANCE;
        var calls = "";
        gate.ShowParentalControl(() => calls += "passed", () => calls += "failed ", inBrindleUI: true);
        gate.StartRoutine(gate.Confirmed());
        gate.StartRoutine(gate.WrongAnswer());
        play.Run(1.3f);
        // Both routines start together, the confirming one first, yet the failed action runs
        // before the passed one. The joined string pins that order.
        Assert.Equal("failed passed", calls);
    }

    [Fact]
    public void The_developer_aids_do_their_errands()
    {
        using var play = Cold();
        // The high sorting order lays this canvas over the start-up pages, so the tap on Face
        // reaches it.
        var face = Ui.Canvas("Aids", sortingOrder: 1000).AddImage("Face");
        var label = face.AddLabel("Sheets", "", 100, 100).Hidden();
        var presses = "";
        face.Node.Add(() =>
            new TmpTest
            {
                Tmp = label,
                From = 5,
                to = 3,
            }
        );
        face.Node.Add(() => new POSTData { JSON = "{}" });
        face.Node.Add(() => new RotationScript { isPortrait = true });
        var pointer = face.Node.Add<PointerUpDownCallBack>();
        pointer.m_onPointerDown.Add(() => presses += "down ");
        pointer.m_onPointerUp.Add(() => presses += "up");
        play.Run(2.2f);
        play.TapUi("Face");

        // From lies above to, and after 2.2 seconds the label still names sheet 5, written with
        // two digits.
        Assert.Equal(" <size=400><sprite=\"MT_SpriteSheet_05\" index=0>", label.Text);
        Assert.Equal(
            ("down up", 1, true),
            (presses, play.CallsTo("/v2/question?l=en_us&version=6.0"), Device.WantsPortrait)
        );
        // The scene is registered with an empty build action, as only the change to it matters; it
        // counts as loaded two frames after the click.
        Stage.Register("Other", () => { }, 9);
        face.Node.Add<MenuHandler>().OnClickScene("Other");
        play.Step(2);
        Assert.True(Stage.IsLoaded("Other"));
    }
}
