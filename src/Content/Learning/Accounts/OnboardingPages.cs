/*
 * Builds the onboarding canvas, with one manager and the pages that it leads through. Build calls
 * the Add methods in walking order, and each gets its page from NewPage, which lists and numbers
 * it with the manager. The pages are given builders such as Slide and Choice as templates, from
 * which items can be made later. NewQuestion adds the frame of a question, AddWaysOn the continue
 * button and the login link, and WithoutBar prepares the views that snap or drift.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using static Brindle.OnBoarding.DynamicOnBoardingConstant;
using static Marrowvale.Content.Learning.AccountParts;

namespace Marrowvale.Content.Learning;

/// <summary>The five pages that a new family walks through.</summary>
internal static partial class OnboardingPages
{
    /// <summary>
    /// The length of the progress row. The stars argument of NewQuestion says how many of these are
    /// full.
    /// </summary>
    private const int Stars = 3;

    public static Node Build()
    {
        var canvas = Ui.Canvas("Onboarding", LearningOrder.Onboarding);
        var manager = canvas.Node.Add(() => new DynamicOnBoardingManager { canvas = canvas });
        // The order of these calls is the order of the pages, because each page is numbered as it
        // joins the list: the start gets 1, the age 2, the interests 3, the subjects 4 and the
        // email 5.
        AddGetStarted(manager);
        AddAge(manager);
        AddInterests(manager);
        AddSubjects(manager);
        AddEmail(manager);
        return canvas.Node;
    }

    private static void AddGetStarted(DynamicOnBoardingManager manager)
    {
        var page = manager.NewPage<DynamicOnBoardingGetStarted>(GETSTARTED);
        var root = page.parentGO;
        AddVoyage(root);
        root.AddImage("Logo", Art.Sheet("Title/Logo")["Logo"].Sprite, 820, 440).At(-500, 270);
        var raft = root.AddBox("Raft").At(-470, -280);
        raft.AddImage("Logs", Pictures["Raft"].Sprite);
        raft.AddMascot("Duck", Mascot.Duck, 340, forever: "Wave").At(0, 150);
        raft.Node.Plays(new MotionClip("Float", 3.6f).Looping().Bob("", 7).Sway("", 2).Lagging(0.25));

        var card = root.AddCard("Card", 900, 880).At(450, 110);
        page.scrollView = card.AddBox("Slides").At(0, 30).Node;
        // A slide starts hidden, with its pop-in ready for when it is shown. A picture height of
        // 600 gives a picture 800 wide, which fills the slide exactly.
        page.templateGO = new("Slide", () => Slide(800, 600).PoppingIn().Hidden());
        page.carousel = card.Node.Add(() =>
            new BrindleCarousel
            {
                countersParent = card.AddRow("Dots", 22).At(0, -376).Node,
                counterImgGO = card.AddImage("Dot", WidgetArt.Dot, 20, 20).Tinted(Palette.Orange).Hidden().Node,
                value1 = new(40, 40),
                value2 = new(20, 20),
            }
        );
        page.AddWaysOn("Onboarding_Pages_Start");
    }

    /// <summary>A sea two screens wide that drifts past, so that the raft before it seems to sail.</summary>
    private static void AddVoyage(Node page)
    {
        var view = page.AddScrollView("Voyage", Ui.Width, Ui.Height, horizontal: true).WithoutBar();
        view.Viewport.Stretch();
        view.Content.ExtraSize = new(2 * Ui.Width, 0);
        Sprite[] scenes = [WidgetArt.Of(Backdrop.Sea), Art.Sheet("Learning/Accounts/Voyage")["East"].Sprite];
        foreach (var (index, scene) in scenes.Index())
        {
            // The scenes are centred half a screen left and right of the middle, at -0.5 and 0.5
            // times the width. Each is one unit wider than the screen, so they overlap at the seam
            // and no gap shows between them.
            view.Content.AddImage($"Scene{index}", scene, Ui.Width + 1, Ui.Height).At((index - 0.5f) * Ui.Width, 0);
        }

        var drift = view.Node.Add(() => new GetStartedScrollRect { scrollRect = view });
        // Passes the start of a drag on to the drifting component, so that it learns when a finger
        // takes hold of the sea.
        view.Node.Add<UiEventTrigger>().On(PointerAction.BeginDrag).Bind(_ => drift.BeginDrag());
    }

    private static void AddInterests(DynamicOnBoardingManager manager)
    {
        var page = manager.NewQuestion<DynamicOnBoardingSelectInterest>(
            INTEREST,
            Backdrop.Meadow,
            "Interest",
            stars: 2
        );
        var card = page.parentGO.AddCard("Card", 1400, 750).At(0, 30);
        page.scrollViewRect = card.AddScrollGrid("Interests", 1284, 740, new(390, 306), rows: 2).At(0, -10);
        page.scrollView = page.scrollViewRect.Content.Node;
        // The choice has the same 390 by 306 as the grid's cells, so the two sizes have to change
        // together.
        page.templateGO = new("Interest", () => Choice(390, 306, 220, item => item.GetActiveToggleIntrest));
        page.AddWaysOn();
    }

    private static void AddSubjects(DynamicOnBoardingManager manager)
    {
        var page = manager.NewQuestion<DynamicOnBoardingSubject>(SUBJECTS, Backdrop.Sea, "Subject", stars: 2);
        var card = page.parentGO.AddCard("Card", 1820, 700).At(0, 30);
        page.downloadedImage = card.AddBox("Illustration").At(-480, 6).AddServerPicture(760, 570);
        page.scrollViewRect = card.AddScrollList("Subjects", 934, 590, horizontal: true, spacing: 36).At(400, -16);
        page.scrollView = page.scrollViewRect.Content.Node;
        // The toggle group sits on the list's content, where the subjects go. The interests have
        // no such group.
        page.scrollView.Add<UiToggleGroup>();
        page.templateGO = new("Subject", () => Choice(420, 480, 350, item => item.GetActiveToggleSubject));
        page.AddWaysOn();
    }

    private static void AddEmail(DynamicOnBoardingManager manager)
    {
        // The form reaches from 420 - 430 = -10 to 850. The benefits window is 796 wide around
        // -470 and ends at -72, so the two halves of the card stay clear of each other.
        const float formX = 420,
            formWidth = 860;
        var page = manager.NewQuestion<DynamicOnBoardingEmail>(SIGNUPEMAIL, Backdrop.Study, "Email", stars: 3);
        var card = page.parentGO.AddCard("Card", 1820, 740).At(0, 30);
        AddBenefits(card, page);
        card.AddHeading("Heading", Key("Onboarding_Pages_EmailHeading"), formWidth, 56).At(formX, 250);
        card.AddLabel("Why", Key("Onboarding_Pages_EmailWhy"), formWidth, 170, 40)
            .Tinted(Palette.SoftInk)
            .At(formX, 120);
        // The tidying method runs on each change of the text, not just when the form is sent.
        page.EmailText = card.AddEmailField("Email", page.RemoveEmojiFromText, formWidth).At(formX, -60);
        page.CheckEmail = card.AddTickBox("Terms", Key("Onboarding_Pages_Terms"), formWidth).At(formX, -210);
        page.CheckEmail.Changed.Bind(_ => page.ToggleTerms());
        // AddWaysOn also stores the login caption in the page, so this has to run before the next
        // line reads it.
        page.EmailText.Submits(page.AddWaysOn("Onboarding_Pages_Create"));
        page.loginText = page.alreadyHaveAccount!;
    }

    private static void AddBenefits(UiImage card, DynamicOnBoardingEmail page)
    {
        const float x = -470,
            width = 740;
        // The gap equals the list's two paddings, so that each page is exactly one window from the next.
        var view = card.AddScrollList("Benefits", width + 56, 690, horizontal: true, spacing: 56).At(x, 4).WithoutBar();
        page.scrollView = view.Content.Node;
        page.templateGO = new("Benefit", () => Slide(width, 470));

        var carousel = page.emailCarousel = page.scrollView.Add<EmailCarousel>();
        carousel.contentPanel = view.Content;
        carousel.scrollbar = view.Bar!.Node;
        carousel.countersParent = card.AddRow("Dots", 0).At(x, -300).Node;
        // The dot is a clear square of the smallest size that is easy to touch, with a smaller
        // bead drawn inside. The bead lets touches through to the square, and the row needs no
        // spacing because the squares already keep the beads apart.
        var dot = card.AddImage("Dot").Sized(Ui.SmallestTarget, Ui.SmallestTarget).Tinted(Rgba.Clear).Hidden();
        dot.AddImage("Bead", WidgetArt.Dot, 30, 30).Tinted(Palette.Orange).Untouchable();
        dot.AsButton().OnClick(() => carousel.Click(dot.Node));
        carousel.counterBtnGO = dot.Node;
    }

    private static T NewPage<T>(
        this DynamicOnBoardingManager manager,
        string name,
        Backdrop? backdrop = null,
        string? title = null
    )
        where T : DynamicOnBoardingPanels, new()
    {
        var page = manager.AddLayer(name).Node.Add<T>();
        manager.dynamicOnBoardingPanels.Add(page);
        page.panelName = name;
        // The page is already in the list when it is counted, so numbers start at 1.
        page.panelNumber = manager.dynamicOnBoardingPanels.Count;
        // The component sits on the layer, and parentGO is the hidden page inside it. Hiding or
        // showing the page therefore leaves the component itself active.
        page.parentGO = page.AddPage("Page", backdrop, title);
        return page;
    }

    /// <summary>A page with a title, a way back and stars for the progress.</summary>
    /// <param name="stars">The subject adds none, since only some families are asked for it.</param>
    private static T NewQuestion<T>(
        this DynamicOnBoardingManager manager,
        string name,
        Backdrop backdrop,
        string topic,
        int stars
    )
        where T : DynamicOnBoardingPanels, new()
    {
        // The topic is the middle of a text key: Age becomes Onboarding_Pages_AgeTitle.
        var page = manager.NewPage<T>(name, backdrop, $"Onboarding_Pages_{topic}Title");
        page.parentGO.AddBackButton().OnClick(page.OnClickBack);
        var row = page
            .parentGO.AddImage("Progress", WidgetArt.Capsule, 260, 96)
            .Tinted(Palette.Cream)
            .At(870, 480)
            .AddRow("Stars", 4);
        // Steps count from 1, so with stars at 2 the first two are full and the third is empty.
        for (var step = 1; step <= Stars; step++)
        {
            row.AddImage($"Star{step}", step <= stars ? WidgetArt.FullStar : WidgetArt.EmptyStar, 64, 64);
        }
        return page;
    }

    /// <summary>The continue button, and the link for families that have an account.</summary>
    private static UiButton AddWaysOn(this DynamicOnBoardingPanels page, string caption = "Account_Generic_Continue")
    {
        var link = page
            .parentGO.AddImage("Login", WidgetArt.Capsule, 840, Ui.SmallestTarget)
            .Tinted(Palette.Cream)
            .At(-480, -456);
        // Kept on the page so that its text can be set later. AddEmail also reads it from there.
        page.alreadyHaveAccount = link.AddCaption(Key(""), 40).Tinted(Palette.LinkInk).Stretched(30, 0, 30, 0);
        link.AsButton();
        return page
            .parentGO.AddPillButton("Continue", Key(caption), width: 700, icon: Icon.Right)
            .At(450, -460)
            .OnClick(page.OnClickContinue);
    }

    /// <summary>Hides the bar of a view that snaps, since it only carries the position.</summary>
    private static UiScrollView WithoutBar(this UiScrollView view)
    {
        // The view must have been made with a bar, which stays in place because the snapping parts
        // read it. The bar is made untouchable, so that no finger catches on something unseen, and
        // inactive parts are cleared too, in case they are switched on later.
        view.Glides = false;
        Array.ForEach(
            view.Bar!.Untouchable().GetAllBelow<UiImage>(includeInactive: true),
            part => part.Colour = Rgba.Clear
        );
        return view;
    }

    /// <summary>
    /// The slide is the picture with 130 below it for the text. With a picture height of 600 it is
    /// 730 high, and the picture is raised by 65, so that it reaches from the top edge at 365 down
    /// to -235, where the text begins.
    /// </summary>
    private static Node Slide(float width, float pictureHeight)
    {
        const float textHeight = 130;
        var slide = Ui.Root.AddBox("Slide", width, pictureHeight + textHeight);
        var item = slide.Node.Add<OnBoardingPageSpecific>();
        // The frame is 4 to 3 whatever the slide's width, so a height of 470 gives a width of
        // about 627.
        item.img = slide
            .AddBox("Illustration")
            .At(0, textHeight / 2)
            .AddServerPicture(pictureHeight * 4 / 3, pictureHeight);
        item.Title = slide.AddLabel("Text", "", width - 110, textHeight, 46).Bolded().At(0, -pictureHeight / 2 - 4);
        return slide.Node;
    }

    /// <summary>
    /// Builds a toggle with a picture and a caption. The item is made in here, so the caller can't
    /// name its handler beforehand and passes a function that picks it from the item.
    /// </summary>
    private static Node Choice(float width, float height, float picture, Func<OnBoardingPageSpecific, Action> store)
    {
        var toggle = Ui.Root.AddChoice("Choice", width, height);
        var item = toggle.Node.Add(() => new OnBoardingPageSpecific { ToggleSceneobject = toggle });
        item.img = toggle.AddImage("Picture", Pictures["Halo"].Sprite, picture, picture).At(0, 36).Untouchable();
        item.Title = toggle.AddLabel("Text", "", width - 40, 64, 44).Bolded().Anchored(Alignment.Bottom, 0, 58);
        // The handler is picked once, while building, and then runs at each change, whether the
        // toggle goes on or off.
        var changed = store(item);
        toggle.Changed.Bind(_ => changed());
        return toggle.Node;
    }
}
