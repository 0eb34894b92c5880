/*
 * Builds the panel of statistics cards and hands its bars and labels to the components that show
 * the figures. `Add` puts the display component on the panel's own node, then fills the cards from
 * left to right and stores the controls in that display's fields. Week and subject columns share
 * `AddBar`, whose fill starts with no height. The statistics controller comes last because it
 * needs the finished panel, and it is then passed to the ratings page and the classroom panel.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;
using static Marrowvale.Content.Learning.HubArt;

namespace Marrowvale.Content.Learning;

/// <summary>Three cards of figures: the totals, the last four weeks and the two subjects.</summary>
internal static class StatisticsPanel
{
    private const float CardHeight = 740;
    private const float BarFoot = -240;

    public static void Add(Node screen, BrindleNumbernook hub)
    {
        var panel = screen.AddBox("Statistics", Ui.Width, CardHeight).At(0, 22);
        var display = panel.Node.Add<BrindleStatsDisplayCreator>();
        // Widths and centres fit together: 480 at -765, 830 at -92 and 664 at 673 leave gaps of
        // 18, so a wider card means moving its neighbours.
        AddTotals(AddCard(panel, "Totals", 480, -765), display);

        var weeks = AddCard(panel, "Weeks", 830, -92);
        display._weeklyStats = [.. Enumerable.Range(0, 4).Select(week => AddWeek(weeks, week))];

        var subjects = AddCard(panel, "BySubject", 664, 673);
        var maths = AddSubject(subjects, "Maths", "abacus", Palette.Teal, -155);
        display._subjectStats = [maths];
        // The same maths column stands in both arrays, so a change made through either shows on
        // one bar.
        display._subjectDistribution = [maths, AddSubject(subjects, "Preschool", "letters", Palette.Yellow, 155)];

        // Statistics arrive while the screen is hidden too, so their controller lives on the menu's root.
        var statistics = hub.Node.Add(() => new BrindleStatistics { _statisticsPanel = panel.Node });
        RatingsPage.Add(screen, statistics);
        ClassroomPanel.Add(screen, statistics);
    }

    private static UiImage AddCard(UiRect panel, string name, float width, float x)
    {
        var card = panel.AddCard(name, width, CardHeight).At(x, 0);
        card.AddHeading("Title", Text(name), width - 60, 46).At(0, 312);
        return card;
    }

    private static void AddTotals(UiImage card, BrindleStatsDisplayCreator display)
    {
        display._summaryQuestions = AddTotal("Answered", "numbers", "0", 116);
        display._summaryPercent = AddTotal("Correct", "rosette", "0%", -182);

        UiLabel AddTotal(string name, string picture, string nothing, float y)
        {
            var well = card.AddWell(name, 420, 280).At(0, y);
            well.AddImage("Picture", Picture(picture), 180, 150).At(-106, 40);
            well.AddLabel("Caption", Text(name), 390, 100, 38).At(0, -84);
            return well.AddHeading("Figure", nothing, 210, 84).At(92, 40);
        }
    }

    private static BrindleWeekStatsDisplay AddWeek(UiImage card, int week)
    {
        // Centres the four columns on the card: weeks 0 to 3 land at -291, -97, 97 and 291. The
        // node's name, Week1 to Week4, is also the text key of the caption below.
        var column = card.AddBox($"Week{week + 1}").At((week - 1.5f) * 194, 0);
        var (bar, percent) = AddBar(column, week == 3 ? Palette.Orange : Palette.Violet, 130);
        column.AddLabel("Caption", Text(column.Name), 190, 96, 35).At(0, -296).LineSpacing = 0.85f;
        return column.Node.Add(() => new BrindleWeekStatsDisplay { _bar = bar, _percent = percent });
    }

    private static BrindleSubjectStats AddSubject(UiImage card, string name, string picture, Rgba colour, float x)
    {
        var column = card.AddBox(name).At(x, 0);
        var (bar, percent) = AddBar(column, colour, 190);
        column.AddImage("Picture", Picture(picture), 156, 130).At(0, BarFoot + 80);
        column.AddLabel("Caption", Text(name), 300, 50, 38).Bolded().At(0, -274);
        var count = column.AddLabel("Count", "", 306, 50, 35).At(0, -318);
        // `AddBar` starts its label at "0%"; a subject shows no percentage until one is written.
        percent.Text = "";
        return column.Node.Add(() =>
            new BrindleSubjectStats
            {
                _bar = bar,
                _percent = percent,
                _numberOfQuestions = count,
            }
        );
    }

    // The track rounds the bar's foot, however low the bar is.
    private static (UiImage Bar, UiLabel Percent) AddBar(UiRect column, Rgba colour, float width)
    {
        // The centre is lifted by half the height, which puts the track's foot exactly at
        // `BarFoot`.
        var track = column
            .AddPanel("Track", Palette.Cream, width, PercentBar.FullHeight)
            .At(0, BarFoot + PercentBar.FullHeight / 2);
        track.Node.Add<UiMask>();
        track.AddImage("Empty").Tinted(Palette.Sand.WithAlpha(0.55f)).Stretched();
        // Pinned and pivoted at the bottom, so a new height makes the bar grow upwards from the
        // foot.
        var bar = track.AddImage("Bar").Sized(width, 0).Tinted(colour).Pin(Alignment.Bottom).Pivoted(Alignment.Bottom);
        // The side insets are 16 and width - 34, so the gleam is 18 wide for both bar widths, 130
        // and 190.
        bar.AddImage("Gleam").Tinted(Rgba.White.WithAlpha(0.25f)).Stretched(16, 0, width - 34, 0);
        return (bar, column.AddHeading("Percent", "0%", 170, 42).At(0, BarFoot + PercentBar.FullHeight + 32));
    }
}
