namespace Marrowvale.Content.Widgets;

/// <summary>Adds text. Labels are ink-coloured and centred, let touches through, and shrink before they overflow.</summary>
public static class Labels
{
    extension(Entity? parent)
    {
        public UiLabel AddLabel(string name, Words words, float width, float height, float fontSize = 44)
        {
            var label = (UiLabel)parent.AddBox(name, width, height).Node.Add(words.LabelType);
            label.Colour = Palette.Ink;
            label.TakesTouches = false;
            label.FontSize = fontSize;
            label.BestFit = true;
            label.SmallestSize = Ui.SmallestText;
            label.Text = words.Text;
            return label;
        }

        /// <summary>One large bold line on a card.</summary>
        public UiLabel AddHeading(string name, Words words, float width = 1200, float fontSize = 68) =>
            parent.AddLabel(name, words, width, fontSize * 1.4f, fontSize).Bolded();

        /// <summary>A heading with a dark rim, which can be read straight on a backdrop.</summary>
        public UiLabel AddTitle(string name, Words words, float width = 1400, float fontSize = 88) =>
            parent
                .AddHeading(name, words, width, fontSize)
                .Tinted(Palette.Cream)
                .Set(label => label.Outline = new(Palette.Ink, fontSize / 12));

        /// <summary>A bold label "Text" that covers a tile or a card, but for a margin.</summary>
        public UiLabel AddCaption(Words words, float fontSize = 52, float margin = 16, string name = "Text") =>
            parent.AddLabel(name, words, 0, 0, fontSize).Bolded().Stretched(margin, margin + 6, margin, margin - 6);

        /// <summary>A violet banner with a label "Text".</summary>
        public UiImage AddRibbon(string name, Words words, float width = 900)
        {
            var ribbon = parent.AddImage(name, WidgetArt.Ribbon, width, WidgetArt.Ribbon.Size.Y);
            ribbon.AddCaption(words, 62).Tinted(Rgba.White).Stretched(84, 32, 84, 8);
            return ribbon;
        }
    }

    extension(Component widget)
    {
        /// <summary>The first label on or under a widget.</summary>
        public UiLabel Label =>
            widget.GetBelow<UiLabel>(includeInactive: true)
            ?? throw new InvalidOperationException($"{widget} has no label.");

        /// <summary>The pictogram of a button or a badge.</summary>
        public UiImage IconImage => widget.Node["Icon"].Get<UiImage>()!;
    }

    public static UiLabel Bolded(this UiLabel label) => label.Set(it => it.Bold = true);

    public static UiLabel Aligned(this UiLabel label, Alignment alignment) => label.Set(it => it.Alignment = alignment);
}
