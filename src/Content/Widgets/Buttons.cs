namespace Marrowvale.Content.Widgets;

/// <summary>Adds buttons. Each has its image on its own node, and answers a press with a squeeze and a sound.</summary>
public static class Buttons
{
    private const float PillHeight = 124;

    // How many units a pressed control gives, whatever its size.
    private const float Give = 22;

    extension(Entity? parent)
    {
        /// <summary>A round button with a child "Icon".</summary>
        public UiButton AddRoundButton(string name, Icon icon, Tone tone = Tone.Orange, float size = 150) =>
            parent.AddBadge(name, icon, tone, size).AsButton();

        /// <summary>A long button with a label "Text" and, if one is given, an "Icon" before it.</summary>
        public UiButton AddPillButton(
            string name,
            Words words,
            Tone tone = Tone.Green,
            float width = 480,
            Icon? icon = null
        )
        {
            var pill = parent.AddImage(name, WidgetArt.Pill(tone), width, PillHeight);
            pill.AddCaption(words, 50).Tinted(Palette.TextOn(tone)).Stretched(icon is null ? 36 : 108, 18, 36, 4);
            if (icon is { } picture)
            {
                pill.AddIcon("Icon", picture, 62, Palette.TextOn(tone)).Anchored(Alignment.Left, 72, 7);
            }

            return pill.AsButton();
        }

        /// <summary>A raised block with a label "Text": a key, an answer.</summary>
        public UiButton AddTileButton(
            string name,
            Words words,
            Tone tone = Tone.Cream,
            float width = 170,
            float height = 170
        )
        {
            var tile = parent.AddTile(name, tone, width, height);
            tile.AddCaption(words, height * 0.52f).Tinted(Palette.TextOn(tone));
            return tile.AsButton();
        }

        /// <summary>Bare blue words, in a label "Text", for a lesser way on.</summary>
        public UiButton AddLinkButton(string name, Words words, float width = 560)
        {
            var area = parent.AddImage(name).Sized(width, Ui.SmallestTarget).Tinted(Rgba.Clear);
            area.AddCaption(words, 40).Tinted(Palette.LinkInk).Stretched();
            return area.AsButton();
        }

        /// <summary>The round way back, in the top left corner.</summary>
        public UiButton AddBackButton(string name = "Back") =>
            parent.AddRoundButton(name, Icon.Back).Pin(Alignment.TopLeft, 36, 30);

        /// <summary>The round way out, in the top right corner.</summary>
        public UiButton AddCloseButton(string name = "Close") =>
            parent.AddRoundButton(name, Icon.Close, Tone.Red).Pin(Alignment.TopRight, 36, 30);
    }

    /// <summary>Makes any picture, card or tile a button.</summary>
    public static UiButton AsButton(this UiElement face) => face.AsControl<UiButton>();

    /// <summary>Makes an element a control of any class, with the common squeeze and sound.</summary>
    public static T AsControl<T>(this UiElement face, Action<T>? setUp = null)
        where T : UiControl, new()
    {
        face.TakesTouches = true;
        return face.Node.Add<T>(control =>
        {
            control.PressedScale = Maths.Clamp(1 - Give / MathF.Max(face.Rect.Width, 1), 0.86f, 0.97f);
            control.DisabledAlpha = 0.55f;
            control.Pressed.Bind(WidgetSounds.Press);
            setUp?.Invoke(control);
        });
    }

    /// <summary>Binds what a click does. A method of a component in the same template follows its copies.</summary>
    public static T OnClick<T>(this T button, Action action)
        where T : UiButton => button.Set(it => it.Clicked.Bind(action));
}
