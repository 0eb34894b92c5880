/*
 * Builds the age question: a balloon that shows the age, and a wheel over the page to change it.
 * Tapping the balloon or the change button shows the wheel, rolls it to the age on the balloon and
 * tells the page that choosing has begun. Confirming hides the wheel and tells the page that it is
 * over. The page and the manager share the balloon's label and the wheel's parts, so AddAge and
 * AddAgeWheel fill fields on both.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Content.Learning.AccountParts;

namespace Marrowvale.Content.Learning;

// The age stands on a birthday balloon. A tap on it opens the wheel.
internal static partial class OnboardingPages
{
    /// <summary>
    /// The height of one age. The rows, the markers and the wheel's window are all measured by it,
    /// so that an age at rest lines up with a marker.
    /// </summary>
    private const float AgeRow = 106;
    /// <summary>
    /// An odd number, so that one row is in the middle. The list's padding of two rows is (5 - 1) /
    /// 2 and has to change along with it.
    /// </summary>
    private const int RowsInView = 5;

    private static void AddAge(DynamicOnBoardingManager manager)
    {
        var page = manager.NewQuestion<DynamicOnBoardingPickGrade>(
            DynamicOnBoardingConstant.PICKGRADE,
            Backdrop.Meadow,
            "Age",
            stars: 1
        );
        var card = page.parentGO.AddCard("Card", 1620, 720).At(0, 30);
        page.downloadedImage = card.AddBox("Illustration").At(-360, 6).AddServerPicture(780, 585);

        var balloon = card.AddImage("Balloons", Pictures["Balloons"].Sprite, 540, 500).At(410, 84);
        // One label serves both the page and the manager, so an age written by either shows on the
        // balloon.
        page.defaultAge = manager.ageContainer = balloon.AddTitle("Age", "", 300, 200).At(0, 76);
        var change = card.AddPillButton("Change", Key("Onboarding_Pages_AgeChange"), Tone.Yellow, 600, Icon.Pencil)
            .At(410, -244);
        page.AddWaysOn();

        var wheel = AddAgeWheel(page, manager);
        foreach (var opener in new[] { balloon.AsButton(), change })
        {
            opener.OnClick(() =>
            {
                // The wheel has to be visible before it rolls, since its ages measure the markers
                // on being shown.
                wheel.SetActive(true);
                page.brindleScrollSnap.RollTo(page.defaultAge.Text.ToWholeNumber());
                page.AgeSelectPanelContinue(true);
            });
        }
    }

    // The wheel does not pop in: its ages measure the markers as soon as they are shown.
    private static Node AddAgeWheel(DynamicOnBoardingPickGrade page, DynamicOnBoardingManager manager)
    {
        var shade = page.parentGO.AddShade("Wheel").Hidden();
        var card = shade.AddCard("Card", 900, 880).At(0, -120);
        card.AddRibbon("Title", Key("Onboarding_Pages_AgeWheel"), 760).Anchored(Alignment.Top, 0, -16);

        var well = card.AddWell("Well", 520, AgeRow * RowsInView + 20).At(0, 50);
        // The three markers stand one row apart, at 0, 106 and -106, which matches the middle row
        // and its two neighbours.
        manager.Selector1 = well.AddImage("Middle", WidgetArt.Capsule, 470, AgeRow + 10).Tinted(Palette.Yellow).Node;
        manager.Selector2 = well.AddBox("Above").At(0, AgeRow).Node;
        manager.Selector3 = well.AddBox("Below").At(0, -AgeRow).Node;
        well.AddIcon("Left", Icon.Next, 90, Palette.Orange).At(-320, 0);
        well.AddIcon("Right", Icon.Previous, 90, Palette.Orange).At(320, 0);

        var view = well.AddScrollList("Ages", 520, AgeRow * RowsInView, spacing: 0).WithoutBar();
        view.Viewport.Stretch();
        // Room for the first and the last age to reach the middle.
        view.Content.Get<UiStack>()!.Padding = new Margins(0, AgeRow * 2, 0, AgeRow * 2);
        page.scrollViewRect = view;
        page.scrollView = view.Content.Node;
        // The bar is invisible but still handed over, because it carries the scroll position.
        page.brindleScrollSnap = page.scrollView.Add(() => new BrindleScrollSnap { scrollbar = view.Bar!.Node });
        page.templateGO = new("Age", Age);

        manager.continueAge = card.AddPillButton(
                "Confirm",
                Key(BrindleDynamicJsonKeys.Generic_Generic_KEY_OK),
                icon: Icon.Tick
            )
            .At(0, -322)
            .OnClick(() => shade.Node.SetActive(false))
            .OnClick(() => page.AgeSelectPanelContinue(false));
        return shade.Node;
    }

    /// <summary>
    /// Builds one row of the wheel. The clear image makes the full width of the row tappable, not
    /// just the digits, and a fixed text size keeps the ages alike.
    /// </summary>
    private static Node Age()
    {
        var row = Ui.Root.AddImage("Age").Sized(520, AgeRow).Tinted(Rgba.Clear);
        var label = row.AddLabel("Text", "", 300, 140, 60).Bolded().At(0, 4).Set(text => text.BestFit = false);
        row.Node.Add(() => new OnBoardingPageSpecific { Title = label });
        var finder = row.Node.Add<PositionFinder>();
        // The wheel and the age are looked up at the tap and not here, because a new row stands
        // under the UI root and has no wheel above it yet.
        row.AsButton().OnClick(() => finder.GetAbove<BrindleScrollSnap>()!.RollTo(finder.currentAge));
        return row.Node;
    }
}
