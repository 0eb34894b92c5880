/*
 * Builds a hidden dialog with a list of ratings on the left and two charts with three figures on
 * the right, and stores the parts in BrindleStatistics. Two groups of tabs call its methods to
 * choose the grade of skill and the period. The rows come from templates, and the charts start
 * flat until they are given other points.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;
using static Marrowvale.Content.Learning.HubArt;

namespace Marrowvale.Content.Learning;

/// <summary>Ratings by subtopic and two charts. The services have no such figures, so no button leads here.</summary>
internal static class RatingsPage
{
    public static void Add(Node screen, BrindleStatistics statistics)
    {
        var dialog = screen.AddDialog("Ratings", Text("Ratings"), 1900, 1020);
        var page = dialog.Node.Hidden();
        // The page closes itself here, without telling the statistics component.
        dialog.Close.OnClick(() => page.SetActive(false));
        var card = dialog.Card;

        var skills = AddTabs(card, "Skills", -460);
        statistics._strongToggle = AddTab(skills, "Strong", statistics.SetStrong);
        statistics._goodToggle = AddTab(skills, "Good", statistics.SetGood);
        statistics._weakToggle = AddTab(skills, "Weak", statistics.SetWeak);
        statistics._scrollContent = card.AddScrollList("List", 920, 720).At(-450, -110).Content.Node;
        // The list starts empty; the component gets one template for a rating and one for the end
        // of the list.
        statistics.RatingsTemplate = new("Rating", Rating);
        statistics.RatingsEndTemplate = new("End", () => Ui.Root.AddImage("End", WidgetArt.FullStar, 800, 50).Node);

        var periods = AddTabs(card, "Periods", 460);
        statistics._weeklyToggle = AddTab(periods, "Weekly", statistics.SetWeekly);
        statistics._monthlyToggle = AddTab(periods, "Monthly", statistics.SetMonthly);
        statistics._quarterlyToggle = AddTab(periods, "Quarterly", statistics.SetQuarterly);
        AddCharts(card, statistics);
    }

    /// <summary>
    /// With no choice allowed, a press on the chosen tab can switch it off and leave its group
    /// without any.
    /// </summary>
    private static UiToggleGroup AddTabs(UiImage card, string name, float x) =>
        card.AddRow(name, 24).At(x, 330).Node.Add(() => new UiToggleGroup { AllowsNone = true });

    /// <summary>
    /// The handler takes no value and runs when the tab goes off as well as on, so changing from
    /// Strong to Good calls both SetStrong and SetGood.
    /// </summary>
    private static UiToggle AddTab(UiToggleGroup group, string name, Action changed)
    {
        var tab = group.AddChoice(name, 270, 110, group);
        tab.AddCaption(Text(name), 40);
        tab.Changed.Bind(_ => changed());
        return tab;
    }

    /// <summary>
    /// The subtopic's right margin of 290 keeps it clear of the two labels, which are 280 wide and
    /// stand one above the other, 26 above and below the middle.
    /// </summary>
    private static Node Rating()
    {
        var row = Ui.Root.AddBox("Rating", 800, 130);
        var panel = row.AddWell("Panel", 0, 0).Stretched();
        panel.AddLine("Subtopic", "", 30, 290, 40).Bolded();
        panel.AddLabel("GradePercentage", "", 280, 52, 36).Anchored(Alignment.Right, -150, 26);
        panel.AddLabel("TimeAverage", "", 280, 52, 36).Anchored(Alignment.Right, -150, -26);
        return row.Node;
    }

    private static void AddCharts(UiImage card, BrindleStatistics statistics)
    {
        const int columns = BrindleStatistics.ProgressColumns;
        const float step = 66;
        var progress = card.AddWell("Progress", 860, 340).At(460, 70);
        statistics._progressGraphSeries = AddSeries(progress, columns, step, 0, Palette.Violet);
        // 6.5 is the middle of 1 to 12, so with twelve columns the numbers run from -5.5 * 66 =
        // -363 to 363. The series is then 11 * 66 = 726 wide, and each number stands under its
        // column. Another count of columns needs another middle.
        statistics._progressColumnNumbers =
        [
            .. Enumerable
                .Range(1, columns)
                .Select(number =>
                    progress.AddLabel($"{number}", $"{number}", step, 48, 35).At((number - 6.5f) * step, -138)
                ),
        ];

        var styles = card.AddWell("Styles", 400, 340).At(230, -290);
        // The two series are moved 22 to either side. Their centres are thus 44 apart, and columns
        // 40 thick stand in pairs with a gap of 4.
        statistics._questionStyleGraphSeries1 = AddSeries(styles, 3, 120, -22, Palette.Teal);
        statistics._questionStyleGraphSeries2 = AddSeries(styles, 3, 120, 22, Palette.Orange);
        statistics._numberOfQuestionsText = AddFigure("Answered", -180);
        statistics._percentageCorrectText = AddFigure("Correct", -290);
        statistics._firstAttemptText = AddFigure("FirstTry", -400);

        // The name gives the caption's text key, while the heading starts empty and is returned
        // for the statistics to fill.
        UiLabel AddFigure(string name, float y)
        {
            card.AddLabel(name + "Caption", Text(name), 300, 104, 35).Aligned(Alignment.Left).At(750, y);
            return card.AddHeading(name, "", 150, 52).At(520, y);
        }
    }

    /// <summary>
    /// The box spans the distance between the centres of the first and last columns, so 3 columns
    /// at a step of 120 need 240, and half a column sticks out at each end. The range runs from 0
    /// to count - 1 across and from 0 to 100 upwards, so values are percentages of the height. At
    /// least two columns are needed, since one would make the width and the range zero.
    /// </summary>
    private static UiSeriesChart AddSeries(UiImage well, int count, float step, float x, Rgba colour) =>
        well.AddBox("Series", step * (count - 1), 250)
            .At(x, 20)
            .Node.Add(() =>
                new UiSeriesChart
                {
                    AsColumns = true,
                    Thickness = 40,
                    Colour = colour,
                    Range = new(0, 0, count - 1, 100),
                    Points = [.. Enumerable.Range(0, count).Select(index => new Vec2(index, 0))],
                }
            );
}
