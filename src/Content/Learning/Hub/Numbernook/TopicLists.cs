/*
 * Builds the hidden list screen and its levels header, and gives the hub templates for the topic,
 * level and subtopic rows. The hub receives the list's node, the header's node and the labels it
 * has to fill. The three row builders share `AddIdentity` for the picture, stars and name; topics
 * and the header use `AddBar` for progress, while levels and subtopics use `AddFigures`. Several
 * parts are not stored in a field but carry fixed node names.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;
using static Marrowvale.Content.Learning.HubArt;

namespace Marrowvale.Content.Learning;

/// <summary>The hub's list screen, which covers the subject pages when there are topics and levels to list.</summary>
internal static class TopicLists
{
    private const float RowWidth = 1900;
    private const float BarWidth = 400;

    public static void Add(Node page, BrindleNumbernook hub)
    {
        var list = page.AddScrollList("Lists", 2010, 934, spacing: 14).At(0, -88).Hidden();
        list.Content.Get<UiStack>()!.Alignment = Alignment.Top;
        // The card is added after the list's own parts, so it is moved to first place to lie
        // behind the rows instead of covering them.
        list.AddCard("Card", 0, 0).Stretched().Node.MakeFirstSibling();
        list.Viewport.Stretched(14, 24, 44, 14);
        hub._scrollView = list.Node;
        AddLevelsHeader(page, hub);
        hub.TopicTemplate = new("Topic", Topic);
        hub.LevelTemplate = new("Level", Level);
        hub.SubtopicTemplate = new("Subtopic", Subtopic);
    }

    private static void AddLevelsHeader(Node page, BrindleNumbernook hub)
    {
        // Starts hidden like the list, and has its own field on the hub, so the two can be shown
        // separately.
        var top = page.AddCard("LevelsTop", 2010, 180).Anchored(Alignment.Top, 0, -108).Hidden();
        hub._levelsTop = top.Node;
        top.AddRoundButton("TopicBack", Icon.Back, size: 130).At(-900, 4).OnClick(hub.TopicBack);
        top.AddImage("TopicImage", Picture("mystery"), 174, 145).At(-720, 4);
        hub._topicNameText = top.AddHeading("TopicName", "", 620, 56).Aligned(Alignment.Left).At(-300, 30);
        hub._playerGradeLevelsText = top.AddLabel("Grade", "", 620, 54, 38).Aligned(Alignment.Left).At(-300, -34);
        AddBar(top, 260, 4);
        top.AddRoundButton("HomeButton", Icon.Home, Tone.Blue, 130).At(740, 4).OnClick(hub.Home);
        // The handler is attached now, but the button ignores clicks until something makes it
        // interactable.
        top.AddRoundButton("PlayButton", Icon.Play, Tone.Green, 130).At(900, 4).OnClick(hub.StartPlay).Interactable =
            false;
    }

    private static Node Topic()
    {
        var tile = Ui.Root.AddTile("Topic", Tone.Cream, RowWidth, 190);
        AddIdentity(tile, 140, 180);
        tile.Node.Add<BrindleTopicButtonUpdated>();
        AddBar(tile, 190, 34);
        // The two labels line up with the bar above, which spans -10 to 390. This one covers -10
        // to 120 and is aligned left; the next covers 120 to 390 and is aligned right.
        tile.AddLabel("ProgressText", "", 130, 56, 40).Bolded().Aligned(Alignment.Left).At(55, -32);
        tile.AddLabel("QuestionsAnswered", "", 270, 56, 38)
            .Aligned(Alignment.Right)
            .Tinted(Palette.SoftInk)
            .At(255, -32);
        // Shares its place, 700 and 6, with the stars' background.
        tile.AddSpinner("LoadImage", 100).At(700, 6).Untouchable();
        AddOutline(tile, "Outline", Palette.Green).Unlit();
        return tile.AsButton().Node;
    }

    private static Node Level()
    {
        var row = Ui.Root.AddImage("Level").Sized(RowWidth, 150).Tinted(Rgba.Clear);
        row.AddPanel("Shadow", Palette.Sand, 0, 0).Stretched(0, 0, 0, 10).Untouchable();

        // Without its red, this colour marks the chosen level in blue.
        row.AddPanel("Background", Rgba.Hex("#5f4aa5"), 0, 0).Stretched(0, 8, 0, 0).Untouchable();
        // Labels from `AddIdentity` keep their default colour, so the returned one is tinted white
        // for this darker row.
        AddIdentity(row, 120, 140).Tinted(Rgba.White);
        AddFigures(row);
        AddOutline(row, "OutlineEmpty", Palette.Sand).Untouchable();
        AddOutline(row, "Outline", Palette.Green).Unlit();
        // Allows the state in which no toggle of the group is chosen.
        row.Node.Add<UiToggleGroup>().AllowsNone = true;
        return row.AsControl<UiButton>(button => button.DisabledAlpha = 1).Node;
    }

    private static Node Subtopic()
    {
        var row = Ui.Root.AddBox("Subtopic", RowWidth, 124);
        // The inset of 130 leaves room on the left for the tick, which the next line moves to 64
        // before the toggle's edge, 66 into the row.
        var toggle = row.AddChoice("Toggle", 0, 0).Stretched(130, 0, 0, 0);
        toggle.Node["Chosen/Tick"].Anchored(Alignment.Left, -64, 0);
        AddIdentity(row, 230, 104);
        AddFigures(row);
        return row.Node;
    }

    /// <summary>
    /// Adds the parts that topic, level and subtopic rows have in common and returns the name label
    /// for further styling. The picture keeps a ratio of 4 to 3: a height of 180 gives 216 by 162.
    /// With its centre at 140 it ends at 248, just short of the name at 270.
    /// </summary>
    private static UiLabel AddIdentity(Component row, float pictureX, float pictureHeight)
    {
        row.Node.Add<BrindleTopic>();
        row.AddImage("TopicImage", Picture("mystery"), pictureHeight * 1.2f, pictureHeight * 0.9f)
            .Anchored(Alignment.Left, pictureX, 5)
            .Untouchable();
        row.AddImage("StarBackground", Picture("empty-stars")).At(700, 6).Unlit();
        for (var star = 1; star <= 3; star++)
        {
            // The stars stand at 600, 700 and 800, centred on their background at 700.
            row.AddImage($"Star {star}", WidgetArt.FullStar, 96, 96).At(500 + 100 * star, 6).Unlit();
        }

        return row.AddLine("TopicName", "", pictureX + 130, 960, 52).Bolded();
    }

    // No code fills in the two figures, so their captions are kept out of sight with them.
    private static void AddFigures(Component row)
    {
        foreach (var (index, name) in ((string[])["Percentage", "Correct", "Answered", "QuestionsAnswered"]).Index())
        {
            // Index 0 to 3 fills two columns and two rows: x is 100 or 320 by the remainder, and y
            // is 30 for the first pair and -22 for the second.
            row.AddLabel(name, "", 220, 50, 36).At(index % 2 * 220 + 100, index < 2 ? 30 : -22).Hidden();
        }
    }

    private static UiImage AddOutline(Component row, string name, Rgba colour) =>
        row.AddImage(name, WidgetArt.Frame).Tinted(colour).Stretched(-2, 2, -2, -2);

    private static void AddBar(Component row, float x, float y)
    {
        row.AddImage("ProgressImage", WidgetArt.Track, BarWidth, 48).At(x, y).Untouchable();
        // Progress is shown by widening this clipping box, not by stretching the fill. It starts
        // with no width, and its left edge is at the track's left end: for x = 190 that is 190 -
        // 200 = -10. The fill has the track's full width, so a box 100 wide uncovers a quarter of
        // it.
        var window = row.AddBox("Progress", 0, 48).Pivoted(Alignment.Left).At(x - BarWidth / 2, y);
        window.Node.Add<UiClip>();
        window.AddImage("Fill", WidgetArt.Bar, BarWidth, 48).Tinted(Palette.Green).Pin(Alignment.Left).Unlit();
    }
}
