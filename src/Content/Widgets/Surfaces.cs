namespace Marrowvale.Content.Widgets;

/// <summary>Adds the things that are only looked at, or hold others: boxes, pictures, cards and backdrops.</summary>
public static class Surfaces
{
    extension(Entity? parent)
    {
        /// <summary>An empty rectangle in the middle of its parent.</summary>
        public UiRect AddBox(string name, float width = 100, float height = 100) =>
            new Node(name, parent is null ? null : Ui.NodeOf(parent)).UiRect.Sized(width, height).At(0, 0);

        /// <summary>An empty rectangle that covers its parent.</summary>
        public UiRect AddLayer(string name) => parent.AddBox(name).Stretched();

        /// <summary>A sprite at its own size, or with none a plain white rectangle.</summary>
        public UiImage AddImage(string name, Sprite? sprite = null)
        {
            var image = parent.AddBox(name).Node.Add(() => new UiImage { Sprite = sprite });
            image.SetNativeSize();
            return image;
        }

        /// <summary>A sprite that fills a size: sliced if it has borders, else in its own proportions.</summary>
        public UiImage AddImage(string name, Sprite? sprite, float width, float height) =>
            parent
                .AddImage(name, sprite)
                .Sized(width, height)
                .Set(image => image.KeepsAspect = sprite?.Border is null or (0, 0, 0, 0));

        public UiImage AddIcon(string name, Icon icon, float size = 80, Rgba? colour = null) =>
            parent.AddImage(name, WidgetArt.Of(icon), size, size).Tinted(colour ?? Palette.Ink).Untouchable();

        public UiImage AddBackdrop(Backdrop backdrop, string name = "Backdrop") =>
            parent.AddImage(name, WidgetArt.Of(backdrop)).Stretched();

        /// <summary>A shade that dims the screen behind it and takes all touches.</summary>
        public UiImage AddShade(string name = "Shade") => parent.AddImage(name).Tinted(Palette.Shade).Stretched();

        /// <summary>An unseen shade that takes all touches.</summary>
        public UiImage AddBlocker(string name = "TouchBlocker") => parent.AddShade(name).Tinted(Rgba.Clear);

        public UiImage AddCard(string name, float width, float height) =>
            parent.AddImage(name, WidgetArt.Card, width, height);

        public UiImage AddWell(string name, float width, float height) =>
            parent.AddImage(name, WidgetArt.Well, width, height);

        /// <summary>A flat rounded rectangle.</summary>
        public UiImage AddPanel(string name, Rgba colour, float width, float height) =>
            parent.AddImage(name, WidgetArt.Panel, width, height).Tinted(colour);

        /// <summary>A raised block: an answer, a key, a thing to drag.</summary>
        public UiImage AddTile(string name, Tone tone, float width, float height) =>
            parent.AddImage(name, WidgetArt.Tile(tone), width, height);

        /// <summary>The look of a round button, with a child "Icon".</summary>
        public UiImage AddBadge(string name, Icon icon, Tone tone = Tone.Orange, float size = 150)
        {
            const float iconMargin = 0.245f;
            var badge = parent.AddImage(name, WidgetArt.Round(tone), size, size);
            var picture = badge.AddIcon("Icon", icon, colour: Palette.IconOn(tone)).Stretched();
            picture.Rect.SetAnchors(Vec2.One * iconMargin, Vec2.One * (1 - iconMargin));
            return badge;
        }

        /// <summary>A speech bubble, with a child "Tail" at its lower left.</summary>
        public UiImage AddBubble(string name, float width, float height)
        {
            var bubble = parent.AddImage(name, WidgetArt.Bubble, width, height);
            bubble.AddImage("Tail", WidgetArt.BubbleTail).Anchored(Alignment.BottomLeft, 100, -14);
            return bubble;
        }

        /// <summary>A ring of beads that turns while something is awaited.</summary>
        public UiImage AddSpinner(string name = "Spinner", float size = 160) =>
            parent.AddImage(name, WidgetArt.Spinner, size, size).Set(image => image.Node.Add<Spin>());

        /// <summary>A track with a child "Fill".</summary>
        public ProgressBar AddProgressBar(string name, float width, Tone tone = Tone.Green, float height = 48)
        {
            var track = parent.AddImage(name, WidgetArt.Track, width, height);
            var fill = track.AddImage("Fill", WidgetArt.Bar).Tinted(Palette.Of(tone)).Stretched();
            track.BorderScale = height / 48;
            fill.BorderScale = height / 48;
            fill.FillAmount = 0;
            return track.Node.Add(() => new ProgressBar { Fill = fill });
        }

        /// <summary>A shade with a child "Card", which has a ribbon "Title" and a round button "Close".</summary>
        public Dialog AddDialog(string name, Words title, float width = 1200, float height = 720)
        {
            var shade = parent.AddShade(name);
            var card = shade.AddCard("Card", width, height).At(0, -20).PoppingIn();
            var ribbon = card.AddRibbon("Title", title, width - 320).Anchored(Alignment.Top, 0, -16);
            var close = card.AddRoundButton("Close", Icon.Close, Tone.Red, 136).Anchored(Alignment.TopRight, -30, -30);
            return new Dialog(shade.Node, card, ribbon.Label, close);
        }
    }
}

/// <summary>The parts of a dialog that was just built.</summary>
public sealed record Dialog(Node Node, UiImage Card, UiLabel Title, UiButton Close);
