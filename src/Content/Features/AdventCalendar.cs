/*
 * Sets up a December calendar for a run of years and builds its button, its window and one gift
 * box for each day in Presents.Days. Install registers the list of seasons and a template per
 * year, and AddLoaderTo adds the loader that holds the box patterns and colours. When a year's
 * template is built, Build lays out the window and calls AddBox for each day, which in turn stacks
 * the closed and the opened gift. The seasons and the templates are tied together by the name from
 * NameOf.
 */
using Marrowvale.Content.Main;
using Marrowvale.Content.Widgets;
using Marrowvale.Game.Features;

namespace Marrowvale.Content.Features;

/// <summary>The calendar that the map offers every December, whose boxes lead to the presents under Santa's tree.</summary>
internal static class AdventCalendar
{
    // The button is beside the one for home: in the free corner it would cover an island's name.
    private const float BesideHome = 160;

    /// <summary>
    /// With 30 years the seasons run from December 2025 to December 2054; a later year has neither
    /// a season nor a template.
    /// </summary>
    private const int FirstYear = 2025;
    private const int Years = 30;
    private const int TreeFloor = 2;
    private const float TreeX = 62;
    private const int Columns = 4;
    /// <summary>
    /// Turns the units of the art into those of the interface: the gift's offset of -0.8 becomes
    /// about 130 units below the middle of its tile.
    /// </summary>
    private const float BoxScale = 162;

    /// <summary>
    /// The negative height makes later rows go down.
    /// </summary>
    private static readonly Vec2 Spacing = new(328, -350);

    private static ArtPart Gift => Presents.Sheet["Gift"];

    public static void Install()
    {
        CalendarEntity[] seasons =
        [
            .. Enumerable
                .Range(FirstYear, Years)
                .Select(year => new CalendarEntity
                {
                    From = InDecember(year, 1),
                    To = InDecember(year, 31),
                    Template = NameOf(year),
                }),
        ];
        Catalog.AddText(
            CalendarLoader.DatesResource,
            () => RecordJson.Write(new AdditionalsByDateData { Calendars = seasons })
        );
        // Each pass has its own year variable, so a template that is built later still gets the
        // right year.
        foreach (var year in Enumerable.Range(FirstYear, Years))
        {
            Catalog.AddTemplate(GuiTemplatesManager.Folder + NameOf(year), () => Build(year));
        }
    }

    public static void AddLoaderTo(Node managers)
    {
        var loader = managers.Add(() =>
            new CalendarLoader
            {
                m_Data = new CalendarData
                {
                    m_BoxPatern = Choices("Down"),
                    m_CoverPaterns = Choices("Band"),
                    m_Expression = Choices("Smile"),
                    m_MainColor = Presents.Papers,
                    m_SecColor = Presents.Patterns,
                    m_RuColor = Presents.Ribbons,
                },
            }
        );
        // Loading goes through CallLater and not a direct call, so m_Data is set before it starts.
        loader.CallLater(loader.LoadCalendar, 0);
    }

    /// <summary>
    /// Packs a date into one number that sorts by time: 24 December 2025 gives 20250000 + 1200 + 24
    /// = 20251224.
    /// </summary>
    private static int InDecember(int year, int day) => year * 10000 + 1200 + day;

    private static string NameOf(int year) => $"Calendar{year}";

    /// <summary>
    /// Picks the parts of the gift whose names begin with the given text, with case respected. A
    /// part renamed without its prefix drops out of the choice without an error, and no match gives
    /// an empty array.
    /// </summary>
    private static Sprite[] Choices(string start) =>
        [
            .. Gift.Descendants()
                .Where(part => part.Name.StartsWith(start, StringComparison.Ordinal))
                .Select(part => part.Sprite),
        ];

    private static Node Build(int year)
    {
        var root = Ui.Root.AddLayer(NameOf(year)).Node;
        var calendar = root.Add<Calendar>();
        var button = root.AddScaleButton("OpenCalendar", Icon.Calendar, Tone.Red)
            .OnClick(calendar.OnButton)
            .Docked(GuiKeys.XMassGifts, Alignment.TopLeft, inset: BesideHome);
        // Docked has to come first, since this looks up the dock above the button and moves it
        // from the XMassGifts group to that of the home button.
        button.GetAbove<GuiImageBasedTweenDock>()!.m_GroupKey = GuiKeys.MapHome;
        button.Node["Art/Icon"].Get<UiImage>()!.Sprite = Presents.Sheet["CalendarIcon"].Sprite;

        var window = root.AddBox("Window", Ui.Width + 2, Ui.Height + 2);
        var dialog = window.AddDialog("Dialog", "Calendar_Title", 1660, 950);
        dialog.Card.AddImage("Night", Presents.Sheet["WinterNight"].Sprite).Sized(1580, 860).Node.MakeFirstSibling();
        dialog.Title.Localized();
        dialog.Close.OnClick(calendar.OnBack);
        calendar.m_WindowTransform = window.Node;
        // Three screen heights down, so the hidden window is well out of view.
        calendar.m_HiddenPos = new(0, -3 * Ui.Height);
        foreach (var (index, day) in Presents.Days.Index())
        {
            // Centres the columns and counts rows by whole division. Index 0 gives (-1.5, -0.42) ×
            // spacing = (-492, 147) and index 5 gives (-164, -203). A ninth day would open a third
            // row at -553, beyond half of the dialog's height of 950.
            var place = new Vec2(index % Columns - (Columns - 1) / 2f, index / Columns - 0.42f) * Spacing;
            AddBox(
                dialog.Card.AddBox($"Day{day.Day}", 298, 318).At(place.X, place.Y).Node,
                day,
                InDecember(year, day.Day)
            );
        }

        // Must follow the loop, because it collects the animations that AddBox has put on the
        // boxes.
        root.Add(() => new CalendarItemAnimationHandler { m_BoxList = [.. root.GetAllBelow<CalendarItemAnimation>()] });
        return root;
    }

    private static void AddBox(Node tile, AdventDay day, int date) =>
        tile.Add<CalendarItem>(item =>
        {
            var art = new Node("Art", tile) { LocalScale = Vec3.One * BoxScale };
            item.m_Down = Presents.Sheet["Door"].Show(art, "Down");
            item.m_AnimationTransform = AddClosed(art);
            item.m_UnpackedTransform = AddOpened(art, day);
            item.m_TopOverdraw = Presents.Sheet["Door"].Show(art, "Veil");
            item.m_DayText = tile.AddLabel("Number", $"{day.Day}", 110, 84, 64).Bolded().At(-92, 110);
            // The clear image is added last so that it lies over the art and the number and takes
            // the taps for the whole tile.
            item.m_Gui = tile.AddImage("Tap").Stretched().Tinted(Rgba.Clear).AsButton().OnClick(item.OnClick).Node;
            item.m_Color = Rgba.Hex("#cfe9f7");
            item.m_UnpackedColor = Rgba.Hex("#ffeab0");
            item.m_NormalDayColor = Palette.Ink;
            item.m_CurrientDayColor = Palette.ErrorInk;
            item.m_MarkName = day.Keepsake;
            // This is the full packed date, while the label shows just the day of the month.
            item.m_Day = date;
            item.m_Project = Worlds.SantasWorkshop;
            item.m_Floor = TreeFloor;
            item.m_Side = TreeX;
        });

    // The names tell CalendarItem what to paint: "M" is the main colour and "S" the second.
    private static Node AddClosed(Node art)
    {
        var closed = new Node("Closed", art) { LocalPosition = new(0.06f, -0.8f) };
        foreach (
            var (part, name) in ((string, string)[])
                [
                    ("Paper", "BoxM"),
                    ("Down1", "PaternS"),
                    ("Smile1", "Expre"),
                    ("Lid", "LidM"),
                    ("Band1", "CoverS"),
                    ("Bow", "Bant"),
                ]
        )
        {
            // Each part takes its place from the gift's own layout, so the pieces fit together as
            // they do in the sheet.
            Gift[part].Show(closed, name).LocalPosition = Gift.PositionOf(part);
        }

        // The empty path makes a clip move the closed gift as a whole. Clip "0" has no motion, and
        // the others loop.
        var player = closed.Plays(
            new MotionClip("0"),
            new MotionClip("1", 0.7f).Looping().Sway("", 9),
            new MotionClip("2", 0.7f).Looping().MoveY("", 0, 0.2, 0).Squash("", 0.92, 1.06, 0.92),
            new MotionClip("3", 0.8f).Looping().Squash("", 1, 1.12, 0.88, 1)
        );
        return closed.Add(() => new CalendarItemAnimation { m_Animation = player }).Node;
    }

    private static Node AddOpened(Node art, AdventDay day)
    {
        // The same offset as the closed gift, so the box does not jump when one replaces the
        // other.
        var opened = new Node("Opened", art) { LocalPosition = new(0.06f, -0.8f) };
        // The day's keepsake names its picture here and its mark in AddBox, so the sheet must have
        // a part of that name.
        Presents.Sheet[day.Keepsake].Show(opened, "Keepsake").LocalPosition = new(0, 0.58f);
        Presents.Sheet["OpenBox"].Show(opened, "BoxM");
        return opened;
    }
}
