/*
 * Builds form controls out of plain pictures, labels and badges. Each method lays out the parts
 * under one root element, then calls AsControl on that root, which makes it take touches and adds
 * the control with the common press sound and squeeze. The callback there hands over the parts
 * that the control shows, hides or moves, so they must exist by then. Marks for the "on" state
 * start hidden, to match a toggle that starts off.
 */
namespace Marrowvale.Content.Widgets;

/// <summary>Adds the controls that hold a value: fields, tick boxes, switches, choices and sliders.</summary>
public static class Forms
{
    /// <summary>
    /// Fields, tick boxes and switches share this height, so they line up in one form. It is also
    /// the size of a switch's knob.
    /// </summary>
    private const float RowHeight = 112;

    extension(Entity? parent)
    {
        /// <summary>A field with labels "Placeholder" and "Text". Over 160 high it takes several lines.</summary>
        public UiInputField AddField(
            string name,
            Words placeholder,
            float width = 800,
            Icon? icon = null,
            float height = RowHeight
        )
        {
            var box = parent.AddImage(name, WidgetArt.Field, width, height);
            // Judged by height alone: the default 112 and even exactly 160 give one line, 161
            // gives several. The text then starts at the top left, with a larger margin above it.
            var multiline = height > 160;
            var hint = AddLine("Placeholder", placeholder).Tinted(Palette.SoftInk);
            var text = AddLine("Text", "");
            if (icon is { } picture)
            {
                box.AddIcon("Icon", picture, 56, Palette.Wood).Anchored(Alignment.Left, 60, -2);
            }

            return box.AsControl<UiInputField>(field =>
            {
                field.Label = text;
                field.Placeholder = hint;
                field.Multiline = multiline;
                // AsControl runs this after setting its own squeeze, so 1 wins and the field keeps
                // its size under a press. At the default width of 800 it would otherwise shrink to
                // 0.97.
                field.PressedScale = 1;
            });

            // The hint and the typed text come from the same helper, so they cover the same area
            // and the text appears just where the hint stood. Stretched takes left, bottom, right
            // and top margins and replaces the zero size; with an icon the left one grows from 34
            // to 108 to clear it.
            UiLabel AddLine(string line, Words words) =>
                box.AddLabel(line, words, 0, 0, 46)
                    .Aligned(multiline ? Alignment.TopLeft : Alignment.Left)
                    .Stretched(icon is null ? 34 : 108, 12, 34, multiline ? 26 : 16);
        }

        /// <summary>A "Box" with a "Tick", and a label "Text" beside it. The whole row takes the tap.</summary>
        public UiToggle AddTickBox(string name, Words words, float width = 800)
        {
            // The clear picture has no look of its own but gives the control a face as wide as the
            // row, so a tap on the words counts as well as one on the box.
            var row = parent.AddImage(name).Sized(width, RowHeight).Tinted(Rgba.Clear);
            var box = row.AddImage("Box", WidgetArt.Field, 84, 84).Pin(Alignment.Left, 10);
            var tick = box.AddPanel("Tick", Palette.Green, 84, 84)
                .Set(panel => panel.BorderScale = 0.8f)
                .Hidden()
                .PoppingIn();
            tick.AddIcon("Icon", Icon.Tick, 60, Rgba.White);
            row.AddLabel("Text", words, 0, 0, 40).Aligned(Alignment.Left).Stretched(120, 0, 0, 0);
            return row.AsControl<UiToggle>(toggle => toggle.OnMark = tick.Node);
        }

        /// <summary>A switch with children "Off" and "On".</summary>
        public UiToggle AddSwitch(string name)
        {
            var area = parent.AddImage(name).Sized(200, RowHeight).Tinted(Rgba.Clear);
            // Each side is a complete drawing of the switch in one state, with its own track and
            // knob, both in the same place. Nothing slides: the toggle swaps the two, and the knob
            // seems to jump from 46 left of the middle to 46 right of it.
            var off = AddSide("Off", Palette.Sand, Icon.Minus, Tone.Wood, -46);
            var on = AddSide("On", Palette.Green, Icon.Tick, Tone.Green, 46).Hidden();
            return area.AsControl<UiToggle>(toggle =>
            {
                toggle.OffMark = off;
                toggle.OnMark = on;
            });

            Node AddSide(string side, Rgba colour, Icon icon, Tone tone, float x)
            {
                var track = area.AddImage(side, WidgetArt.Capsule, 180, 80).Tinted(colour);
                track.AddBadge("Knob", icon, tone, RowHeight).At(x, 0).PoppingIn();
                return track.Node;
            }
        }

        /// <summary>A tile to put a picture or a caption on. While it is on, its child "Chosen" frames and ticks it.</summary>
        public UiToggle AddChoice(
            string name,
            float width,
            float height,
            UiToggleGroup? group = null,
            Tone tone = Tone.Cream
        )
        {
            var tile = parent.AddTile(name, tone, width, height);
            // The negative margins let the frame reach 4 units past the tile on the left, right
            // and top, while it stays 3 above the bottom edge.
            var chosen = tile.AddImage("Chosen", WidgetArt.Frame)
                .Tinted(Palette.Green)
                .Stretched(-4, 3, -4, -4)
                .Hidden();
            chosen.AddBadge("Tick", Icon.Tick, Tone.Green, 84).Anchored(Alignment.TopRight, -16, -16).PoppingIn();
            return tile.AsControl<UiToggle>(toggle =>
            {
                // The frame and its tick lie over the tile, so they must let touches through to
                // it.
                toggle.OnMark = chosen.Untouchable().Node;
                toggle.Group = group;
            });
        }

        /// <summary>A "Track" with a "Fill" and a "Handle".</summary>
        public UiSlider AddSlider(
            string name,
            float length,
            float min = 0,
            float max = 1,
            Tone tone = Tone.Orange,
            bool vertical = false
        )
        {
            // The margin leaves a track 44 thick inside an area as thick as the knob, and shortens
            // it by 40 at both ends. A length of 600 gives a track of 520 by 44, so the length
            // must be well over 80.
            const float knob = 124,
                edge = (knob - 44) / 2;
            var area = parent
                .AddImage(name)
                .Sized(vertical ? knob : length, vertical ? length : knob)
                .Tinted(Rgba.Clear);
            var track = area.AddImage("Track", WidgetArt.Track).Stretched(edge);
            var fill = track.AddImage("Fill", WidgetArt.Bar).Tinted(Palette.Of(tone)).Stretched();
            var handle = track.AddBadge("Handle", Icon.Slide, tone, knob);
            handle.IconImage.Turned(vertical ? 90 : 0);
            return area.AsControl<UiSlider>(slider =>
            {
                slider.Min = min;
                slider.Max = max;
                slider.Vertical = vertical;
                // Overrides the common squeeze, which would scale the track and handle while they
                // are being dragged.
                slider.PressedScale = 1;
                slider.Fill = fill.Rect;
                slider.Handle = handle.Rect;
                // Comes last because the value needs the range, and the fill and handle must be
                // known to be placed by it. A slider therefore starts at its minimum; set any
                // other value afterwards.
                slider.SetSilently(min);
            });
        }
    }
}
