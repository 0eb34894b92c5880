namespace Marrowvale.Content.Widgets;

/// <summary>Every widget on a few pages, to look at and to copy from.</summary>
public static class WidgetGallery
{
    public static Node Controls()
    {
        var screen = Ui.Screen("Controls", Backdrop.Sea);
        screen.AddBackButton();
        screen.AddCloseButton();
        screen.AddTitle("Title", "All aboard!").Pin(Alignment.Top, 0, 36);
        AddForm(screen.AddCard("Form", 940, 900).At(-500, -80));
        AddButtons(screen.AddCard("Buttons", 940, 900).At(500, -80));
        return screen;
    }

    public static Node Icons()
    {
        var screen = Ui.Screen("Icons", Backdrop.Meadow);
        var grid = screen.AddGrid("Grid", 11, (160, 160), 16);
        foreach (var icon in Enum.GetValues<Icon>())
        {
            grid.AddRoundButton(icon.ToString(), icon, (Tone)((int)icon % Enum.GetValues<Tone>().Length));
        }

        return screen;
    }

    public static Node ListsAndText()
    {
        var screen = Ui.Screen("Lists", Backdrop.Study);
        var list = screen.AddCard("Players", 640, 980).At(-680, -30).AddScrollList("List", 600, 910).At(0, 8);
        var group = list.Node.Add<UiToggleGroup>();
        foreach (var name in new[] { "Amara", "Björn", "Мария", "ليلى", "Noah", "Zoë", "Kenji", "Ines" })
        {
            list.Content.AddChoice(name, 0, 140, group).Set(choice => choice.IsOn = name == "Björn").AddCaption(name);
        }

        var page = screen.AddCard("Page", 1300, 980).At(340, -30);
        page.AddLabel(
                "Rich",
                "Ships are <b>bold</b>, <size=64>big</size> and <color=#b5323a>red</color>.<br>3 < 5, and 7 > 2.",
                1180,
                160
            )
            .At(0, 370);
        page.AddLabel("Cyrillic", "Сколько яблок осталось в корзине?", 1180, 70).At(0, 250);
        page.AddLabel("Arabic", "مرحبا! كم يساوي 12 + 30 في Marrowvale؟", 1180, 70).At(0, 170);
        page.AddBubble("Bubble", 1100, 150)
            .At(0, 30)
            .AddCaption("A long line shrinks until all of it fits into its bubble", 80, 24);
        AddCharts(page.AddWell("Charts", 1180, 330).At(0, -270));
        return screen;
    }

    public static Node Question()
    {
        var screen = Ui.Screen("Question", Backdrop.Night);
        var dialog = screen.AddDialog("Dialog", "Well done!");
        var stars = dialog.Card.AddRow("Stars").At(0, 130);
        stars.AddImage("Star 1", WidgetArt.FullStar, 170, 170);
        stars.AddImage("Star 2", WidgetArt.FullStar, 220, 220);
        stars.AddImage("Star 3", WidgetArt.EmptyStar, 170, 170);
        dialog.Card.AddLabel("Body", "You answered four questions.\nShall we sail on?", 1000, 130).At(0, -60);
        dialog.Card.AddPillButton("No", "Not now", Tone.Cream, 400).At(-250, -230);
        dialog.Card.AddPillButton("Yes", "Sail on", icon: Icon.Ship).At(220, -230);
        dialog.Close.OnClick(() => dialog.Node.SetActive(false));
        return screen;
    }

    private static void AddForm(UiImage card)
    {
        var column = card.AddColumn("Column", 14).At(0, 10);
        column.AddHeading("Heading", "For grown-ups", 800);
        column.AddField("Email", "E-mail address", icon: Icon.Mail);
        column
            .AddField("Password", "Password", icon: Icon.Lock)
            .Set(field =>
            {
                field.Masked = true;
                field.Text = "seashell";
            });
        column.AddTickBox("Terms", "I have read the terms").IsOn = true;
        column.AddSlider("Volume", 840).Share = 0.6f;
        var row = column.AddRow("Switches").Sized(800, 112);
        row.AddSwitch("Music").IsOn = true;
        row.AddSwitch("Voice");
        row.AddImage("Coin", WidgetArt.Coin, 100, 100);
        row.AddSpinner(size: 110);
        column.AddProgressBar("Progress", 800).Value = 0.7f;
    }

    private static void AddButtons(UiImage card)
    {
        var pills = card.AddGrid("Pills", 3, (280, 124), 10).At(0, 215);
        foreach (var tone in Enum.GetValues<Tone>())
        {
            pills.AddPillButton(tone.ToString(), tone.ToString(), tone);
        }

        var tiles = card.AddRow("Tiles", 14).At(0, -85);
        foreach (var tone in new[] { Tone.Cream, Tone.Yellow, Tone.Teal, Tone.Violet })
        {
            tiles.AddTileButton($"Key {tone}", $"{(int)tone}", tone, 160, 160);
        }

        tiles.AddWell("Slot", 160, 160);
        card.AddPillButton("Play", "Play", icon: Icon.Play, width: 400).At(-215, -255);
        card.AddPillButton("Locked", "Locked", Tone.Blue, 400, Icon.Lock).At(215, -255).Interactable = false;
        card.AddLinkButton("Link", "I already have an account").At(0, -365);
    }

    private static void AddCharts(UiImage well)
    {
        well.AddBox("Pie", 260, 260)
            .At(-420, 0)
            .Node.Add(() =>
                new UiPieChart
                {
                    Values = [3, 2, 3],
                    SliceColours = [Palette.Orange, Palette.Teal, Palette.Cream],
                    OutlineColour = Palette.Ink,
                }
            );
        well.AddImage("Timer", WidgetArt.Ring, 180, 180)
            .At(-160, 0)
            .Tinted(Palette.Green)
            .Set(ring =>
            {
                ring.FillDirection = FillDirection.Clockwise;
                ring.FillAmount = 0.7f;
            });
        foreach (var asColumns in new[] { true, false })
        {
            well.AddBox(asColumns ? "Columns" : "Line", 560, 260)
                .At(270, 0)
                .Node.Add<UiSeriesChart>(chart =>
                {
                    chart.Points = [(1, 30), (2, 55), (3, 45), (4, 70), (5, 95)];
                    chart.Range = new(0.5f, 0, 5, 100);
                    (chart.AsColumns, chart.Thickness, chart.Colour) = asColumns
                        ? (true, 70, Palette.Yellow)
                        : (false, 9, Palette.Violet);
                });
        }
    }
}
