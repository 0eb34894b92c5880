/*
 * Builds the hub's subject page and connects its controls to the hub, the grid manager and the
 * language flags. `Add` lays out a header, a card of subject entries and a card of topic pages,
 * then the list screen and the language dialog. The builders mostly communicate by filling fields
 * on the shared `hub` and `grid` objects, so their order matters: the header has to exist before
 * the flags are added. Rows for topics and subtopics are not placed here but given as templates,
 * built by `TopicTile` and `SubtopicLine`.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;
using static Marrowvale.Content.Learning.HubArt;

namespace Marrowvale.Content.Learning;

/// <summary>The hub's page: the subjects on the left, and the chosen one's topics on the right.</summary>
internal static class SubjectPages
{
    private const float CardHeight = 930;
    private const float CardY = -88;
    /// <summary>
    /// With centres at -620 and 395, the cards span -1000 to -240 and -210 to 1000. That leaves a
    /// gap of 30, so a change of width needs a change of centre too.
    /// </summary>
    private const float SubjectsWidth = 760;
    private const float TopicsWidth = 1210;

    private static readonly Vec2 EntrySize = new(320, 370);

    public static void Add(BrindleNumbernook hub, BrindleHomeGameScreen home)
    {
        var page = hub.AddLayer("MathPanel").Hidden().Node;
        page.AddBackdrop(Backdrop.Meadow);
        // The grid manager sits on the hub's node, not on the page, which starts hidden.
        var grid = hub.Node.Add<BrindleNumberNookUIManager>();
        // Sets `hub._topicsTop`, which `AddFlags` reads to place the language button, so this call
        // has to stay ahead of that one.
        AddHeader(page, hub, grid);

        var subjects = page.AddCard("Subjects", SubjectsWidth, CardHeight).At(-620, CardY);
        hub.ChooseSubject = subjects.AddHeading("Step", "", 680, 54).Anchored(Alignment.Top, 0, -72);
        AddEntries(subjects, hub, grid);
        grid.infoText = subjects.AddLabel("Info", "", 660, 190, 40).At(0, -160);

        // The hub's page stays in front of the home panel until the subject is stored.
        subjects
            .AddPillButton("Ok", Key("Generic_Generic_KEY_OK"), Tone.Green, 400, Icon.Tick)
            .At(0, -350)
            .OnClick(() => home.homeGameScreen.SetActive(true))
            .OnClick(grid.SaveTopic);

        var topics = page.AddCard("Topics", TopicsWidth, CardHeight).At(395, CardY);
        AddTopicPages(topics, hub, grid);
        TopicLists.Add(page, hub);
        AddFlags(page, hub, grid);
    }

    private static void AddHeader(Node page, BrindleNumbernook hub, BrindleNumberNookUIManager grid)
    {
        var top = hub._topicsTop = page.AddLayer("TopicsTop").Node;
        // The grid's clean-up is registered ahead of the handler that hides the panels.
        top.AddBackButton().OnClick(grid.DestroyAllChildGO).OnClick(hub.HideNumbernookAndMenuPanels);
        var (plate, avatar) = top.AddPlayerPlate(900);
        // Hub and grid hold the same image, so an avatar set by either appears in the header.
        grid.currentAvatar = hub._avatarImage = avatar;
        hub._playerNameText = plate.AddLine("Name", Words.As<NameLabel>(""), 124, 340, 52).Bolded();
        // The cast relies on `AddLine` returning a `LocaliseText` when it is given a key; another
        // type would throw here while the page is being built.
        hub._playerGradeText = (LocaliseText)
            plate.AddLine("Grade", Key(""), 570, 50, 42).Aligned(Alignment.Right).Tinted(Palette.SoftInk);
    }

    private static void AddEntries(UiImage card, BrindleNumbernook hub, BrindleNumberNookUIManager grid)
    {
        // Two columns of 320 with a gap of 36 take 676 of the card's 760. A visible third entry
        // would start a second row and bring the height to 776.
        var entries = card.AddGrid("Entries", 2, EntrySize, spacing: 36).At(0, 135);
        grid.gridLayout = entries;
        grid.rectTransfrom = card.Rect;
        (hub.mathBtn, hub.mathGrey) = AddEntry(entries, "Maths", "abacus", Tone.Teal);
        (hub.toddlerBtn, hub.toddlerGrey) = AddEntry(entries, "Preschool", "letters", Tone.Yellow);
        (hub.progBtn, hub.progGrey) = AddEntry(entries, "Programming", "movement", Tone.Orange);
        // `OnClick` returns the button, which lets the chain end in the node that the hub keeps
        // beside the button itself. Maths has two handlers; the other subjects have one.
        hub.mathGO = hub.mathBtn.OnClick(hub.SwitchToMathSubject).OnClick(hub.MathBtnClickFromNumbernook).Node;
        hub.toddlerGO = hub.toddlerBtn.OnClick(hub.SwitchToToddlerSubject).Node;

        // The services have no such subject.
        hub.progGO = hub.progBtn.OnClick(hub.SwitchToProgSubject).Hidden().Node;
    }

    private static (UiButton Button, UiImage Grey) AddEntry(UiGrid entries, string name, string picture, Tone tone)
    {
        var tile = entries.AddTile(name, tone, EntrySize.X, EntrySize.Y);
        var window = tile.AddPanel("Window", Palette.Cream, 276, 250).At(0, 40).Untouchable();
        window.AddImage("Picture", Picture(picture), 264, 220).Untouchable();

        // The veil over the other subjects carries an empty tick box, which hides the tick.
        tile.AddBadge("Tick", Icon.Tick, Tone.Green, 84).Anchored(Alignment.TopRight, -26, -26).Untouchable();
        // Added after the tick so that it lies over it, and untouchable so that clicks still reach
        // the tile beneath.
        var grey = tile.AddPanel("Grey", Palette.Cream.WithAlpha(0.45f), 0, 0).Stretched().Untouchable();
        // Size and corner offset repeat those of the tick badge. If they differ, part of the tick
        // shows beside the empty box.
        grey.AddImage("Empty", WidgetArt.Round(Tone.Cream), 84, 84)
            .Anchored(Alignment.TopRight, -26, -26)
            .Untouchable();
        tile.AddLabel("Text", Text(name), 290, 70, 46).Bolded().At(0, -126);
        // Full opacity when disabled leaves the veil as the sole sign of which subject is not
        // chosen.
        return (tile.AsControl<UiButton>(button => button.DisabledAlpha = 1), grey);
    }

    private static void AddTopicPages(UiImage card, BrindleNumbernook hub, BrindleNumberNookUIManager grid)
    {
        hub.ChangeTopic = card.AddHeading("Step", "", 1100, 54).Anchored(Alignment.Top, 0, -72);
        // One scroll list serves two owners: the grid gets the list and its content node, where
        // topics go, while the hub gets the outer node to show or hide the page.
        var list = grid.scrollRect = card.AddScrollList("MathsPage", 1170, 780, spacing: 16).At(10, -46);
        list.Content.Get<UiStack>()!.Alignment = Alignment.Top;
        hub.mathsPanel = list.Node;
        grid.parentTransform = list.Content.Node;
        // Passes the builder method itself rather than a finished node.
        grid.numbernookTopicTemplate = new("Topic", TopicTile);
        hub.toddlerPanel = AddPicturePage(card, "PreschoolPage", "tracing");
        hub.progPanel = AddPicturePage(card, "ProgrammingPage", "movement");
    }

    /// <summary>
    /// Makes a hidden page with a picture and a line of text, for a subject that has no topic list
    /// here. `name` doubles as the text key, so renaming the page changes which text is looked up.
    /// </summary>
    private static Node AddPicturePage(UiImage card, string name, string picture)
    {
        var page = card.AddWell(name, 1120, 750).At(0, -44).Hidden();
        page.AddImage("Picture", Picture(picture), 1080, 600).At(0, 55);
        page.AddLabel("Text", Text(name), 1020, 110, 46).Bolded().At(0, -296);
        return page.Node;
    }

    /// <summary>
    /// Builds one topic as a fold: a clickable head, and below it a hidden fold to hold the
    /// subtopics. The `BrindleTopicButton` on the root receives the parts it has to change,
    /// including the template for its subtopic lines.
    /// </summary>
    private static Node TopicTile()
    {
        var root = Ui.Root.AddFold("Topic");
        var tile = root.Node.Add<BrindleTopicButton>();
        // Kept outside the layout, so that it fills the whole fold as a background and does not
        // take a row of its own. It starts unlit.
        tile.BgImage = root.AddWell("Open", 0, 0).Stretched().OutsideLayout().Unlit();

        var head = root.AddTile("Head", Tone.Cream, 1000, 168);
        head.AsButton().OnClick(tile.OnTopicClickListener);
        tile.topicImage = head.AddImage("Picture", Picture("mystery"), 174, 145)
            .Anchored(Alignment.Left, 116, 6)
            .Untouchable();
        tile.topicNameText = head.AddLine("Name", "", 230, 150, 54).Bolded();
        // The clear image cannot be seen, but it gives the arrow button an area of 120 by 120
        // around an icon of 68.
        tile.topicButton = head.AddImage("Arrow")
            .Sized(120, 120)
            .Tinted(Rgba.Clear)
            .Anchored(Alignment.Right, -84, 6)
            .AsButton();
        tile.topicButton.AddIcon("Icon", Icon.Previous, 68, Palette.Wood);
        // The starting angle has to agree with the subtopics fold, which is hidden below: a closed
        // topic shows a closed arrow. Turning the button's node turns the icon inside it.
        tile.topicButton.Node.LocalAngles = new(0, 0, BrindleTopicButton.ClosedArrowDegrees);

        tile.topicButtonObjectContent = root.AddFold("Subtopics", padding: 18).Hidden().Node;
        tile.subtopicTemplate = new("Subtopic", SubtopicLine);
        return root.Node;
    }

    private static Node SubtopicLine()
    {
        var line = Ui.Root.AddBox("Subtopic", 900, 76);
        line.AddImage("Star", WidgetArt.FullStar, 44, 44).Anchored(Alignment.Left, 98, 4).Untouchable();
        // The initialiser runs inside the lambda, so the component already has its label and
        // button when `Add` receives it.
        return line
            .Node.Add(() =>
                new BrindleTopicLevelButton
                {
                    levelNameText = line.AddLine("Name", "", 212, 20, 42),
                    levelButton = line.Node.Add<UiButton>(),
                }
            )
            .Node;
    }

    /// <summary>
    /// Adds the language button to the header and the dialog it opens. Needs `hub._topicsTop`, so
    /// `AddHeader` must have run.
    /// </summary>
    private static void AddFlags(Node page, BrindleNumbernook hub, BrindleNumberNookUIManager grid)
    {
        var flags = hub.langFlags = page.Add<BrindleLangFlags>();
        var button = hub._topicsTop.AddTile("Language", Tone.Cream, 190, 140).Pin(Alignment.TopRight, 40, 36);
        // The flag component and the grid share this image, so the flag in the header is the same
        // for both.
        flags.currentFlag = grid.currentFlag = button
            .AddImage("Flag", Picture("globe"), 140, 100)
            .At(0, 6)
            .Untouchable();
        // A click fetches the data, shows the flags and then calls `HandleParentObj(true)`; the
        // dialog's close button calls it with false.
        button.AsButton().OnClick(flags.FetchData).OnClick(flags.ShowFlags).OnClick(() => flags.HandleParentObj(true));

        var dialog = page.AddDialog("Flags", Text("Flag"), 1200, 800);
        flags.parentGO = dialog.Node.Hidden();
        dialog.Close.OnClick(() => flags.HandleParentObj(false));
        flags.parentTransform = dialog.Card.AddRow("Row", 56).At(0, 130).Node;
        dialog.Card.AddLabel("Note", Text("FlagNote"), 1040, 130, 40).At(0, -110);
        dialog.Card.AddPillButton("Save", Key("Generic_Generic_KEY_OK"), width: 400).At(0, -280).OnClick(flags.SaveBtn);

        // Unlike the topic template, this one is a real node in the dialog, so it is hidden to
        // keep the pattern tile itself out of sight.
        var tile = dialog.Card.AddTile("Flag", Tone.Cream, 340, 260).Hidden();
        var icon = tile.Node.Add<FlagIcon>();
        icon.flagImage = tile.AddImage("Picture", Picture("globe"), 280, 196).At(0, 6).Untouchable();
        icon.tickImage = tile.AddBadge("Tick", Icon.Tick, Tone.Green, 96)
            .Anchored(Alignment.TopRight, -14, -14)
            .Untouchable();
        flags.flagTemplate = tile.AsButton().OnClick(icon.SetLang).Node;
    }
}
