/*
 * Builds the page "GrownUps" as one column: two switches, four passages to read, two empty boxes
 * and a button for the website. Pages supplies the frame and the column, and a vertical stack set
 * up here places the sections in the order in which they are added. The switches sit in a box of
 * their own and are placed by hand inside it. The GrownUps component comes last, when the whole
 * page is there, and its IsOn decides how each switch looks.
 */
using Marrowvale.Content.Main;
using Marrowvale.Content.Widgets;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Title;

/// <summary>The page behind the gate: the music switch, and what a parent should know about the game.</summary>
internal static class ParentsPage
{
    private const float Width = Pages.ColumnWidth;
    private const float SwitchHeight = 150;

    public static void Build()
    {
        var column = Pages.Add("GrownUps", "Parents_Title", Backdrop.Study);
        column.Node.Add(() =>
            new UiStack
            {
                Vertical = true,
                Spacing = 0,
                Alignment = Alignment.Top,
            }
        );

        // Two rows of 150 and 10 to spare make 310; a third switch needs a taller box.
        var settings = column.AddBox("Settings", Width, 2 * SwitchHeight + 10);
        AddSwitch(settings, "ButtonMusicToggle", "Parents_Music", Icon.Music, 0);
        AddSwitch(settings, "ButtonCameraToggle", "Parents_Camera", Icon.Camera, 1);
        AddReading(column, "Parents_Play", Icon.Ship, Tone.Orange);
        AddReading(column, "Parents_Touch", Icon.Hand, Tone.Green);
        AddReading(column, "Parents_Maths", Icon.Maths, Tone.Violet);
        AddReading(column, "Parents_Saves", Icon.Shield, Tone.Blue);

        // The page takes these two out again, like the camera's switch.
        column.AddBox("Facebook");
        column.AddBox("Instagram");
        column
            .AddBox("Footer", Width, 190)
            .AddPillButton("Footer", "Parents_Website", Tone.Blue, 680, Icon.Globe)
            .Localized()
            .Quiet();
        column.Node.Root.Add<GrownUps>();
    }

    private static void AddReading(UiRect column, string key, Icon icon, Tone tone)
    {
        // The key serves three times: as the section's name, as the key of the text and, with
        // "_Title" after it, as that of the heading. "Parents_Play" thus needs a text
        // "Parents_Play_Title" too.
        var section = column.AddBox(key, Width, 216);
        section.AddBadge("Badge", icon, tone, 140).At(-Width / 2 + 90, 0);
        section.AddHeading("Title", key + "_Title", 1220, 48).Localized().Aligned(Alignment.Left).At(80, 62);
        section.AddLabel("Text", key, 1220, 124, 38).Localized().Aligned(Alignment.TopLeft).At(80, -32);
    }

    private static void AddSwitch(UiRect settings, string name, string key, Icon icon, int place)
    {
        // Rows hang from the top by their middles: place 0 lies at -75 and place 1 at -225.
        var row = settings
            .AddWell(name, Width - 40, SwitchHeight)
            .Anchored(Alignment.Top, -10, -SwitchHeight * (place + 0.5f));
        row.AddIcon("Icon", icon, 76).Anchored(Alignment.Left, 80, 0);
        row.AddHeading("Text", key, 600, 52).Localized().Aligned(Alignment.Left).Anchored(Alignment.Left, 470, 0);
        var track = row.AddImage("Track", WidgetArt.Capsule, 190, 80).Anchored(Alignment.Right, -150, 0);
        var knob = track.AddBox("Knob");
        knob.AddBadge("Off", Icon.Mute, Tone.Wood, 112);
        knob.AddBadge("On", Icon.Speaker, Tone.Green, 112);
        row.AsButton();
        // The knob only follows GrownUps.IsOn; nothing here changes the setting on a click. "Off"
        // is the state whenever that condition does not hold.
        row.Node.Follows(new StateGraph().State(Position("Off", false)).While(GrownUps.IsOn, Position("On", true)));
    }

    /// <summary>
    /// Both clips set the same three tracks, so neither state leaves anything of the other behind.
    /// The badge "Off" stays active throughout, and "On", of the same size and added after it,
    /// covers it.
    /// </summary>
    private static MotionClip Position(string name, bool on) =>
        new MotionClip(name, 1)
            .Looping()
            .MoveX("Knob", on ? 50 : -50)
            .Active("On", on ? 1 : 0)
            .Tint("Track", on ? Palette.Green : Palette.SoftInk);
}
