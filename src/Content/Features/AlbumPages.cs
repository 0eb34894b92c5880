using Marrowvale.Content.Widgets;
using Marrowvale.Game.Features;
using static Marrowvale.Content.Features.Album;

namespace Marrowvale.Content.Features;

/// <summary>The book's pages: a spread for each kind of sticker, with a slot at each of its markers.</summary>
internal static class AlbumPages
{
    private const float LayerStep = 0.1f;
    private const float TitleSize = 0.36f;

    private static readonly Vec3 BannerPlace = new(-3.5f, 2.5f, -LayerStep);
    private static readonly Vec3 TitlePlace = new(0, -1.45f);
    private static readonly Rgba[] SlotColours = [Palette.Cream, Rgba.Hex("#ff6a5e"), Palette.Yellow];

    public static Template[] All() =>
        [
            .. from kind in Enum.GetValues<StickerType>()
            from side in (int[])[-1, 1]
            select new Template(() => Page(kind, side)),
        ];

    /// <param name="side">-1 for the left page, 1 for the right.</param>
    private static Node Page(StickerType kind, int side)
    {
        var spread = Drawing[$"{kind}"];
        var half = side < 0 ? "Left" : "Right";

        // The page is an object of its own, so that a sticker's saved path stays the same wherever the page hangs.
        var page = new Node($"{kind}{half}Page").Add<StaticObject>().Node;
        var paper = spread[half].Show(page, "Paper");
        var trimmings = AddTrimmings(page, kind, side);
        var slots = new Node("Slots", page);
        foreach (var marker in spread.Children.Where(part => part.IsMarker && part.Position.X * side > 0))
        {
            AddSlot(
                slots.MarkAt($"{marker.Name}Slot", marker.Position.WithZ(-2 * LayerStep)),
                Enum.Parse<Prize>(marker.Name)
            );
        }

        page.Add(() =>
            new StickerBookPage
            {
                backgroundRnd = paper.GetAll<Drawable>(),
                backgroundImgRnd = trimmings.GetAllBelow<Drawable>(),
                pageContentRnd = slots.GetAllBelow<SpriteView>(),
                pageTopContentRnd = slots.GetAllBelow<WorldText>(),
            }
        );
        return page;
    }

    private static Node AddTrimmings(Node page, StickerType kind, int side)
    {
        var trimmings = new Node("Trimmings", page);
        if (side < 0)
        {
            var banner = Drawing["Banner"].Show(trimmings);
            banner.LocalPosition = BannerPlace;
            banner.AddText("Heading", $"{kind}", 0.42f, Palette.Cream).Node.Add<LocalizedText>();
        }

        if (Enum.IsDefined(kind + side))
        {
            var corner = Drawing["Desk"].PositionOf(side < 0 ? "Back" : "Next") - Drawing["Desk"].PositionOf("Spine");
            Drawing["Arrow"]
                .Show(trimmings.MarkAt(StickerBook_Flipper.ArrowName, corner.WithZ(-LayerStep)))
                .LocalScale = new(side, 1, 1);
        }

        return trimmings;
    }

    /// <summary>The sticker's own picture shows faintly through the outline, for those who cannot read its title.</summary>
    private static void AddSlot(Node slot, Prize prize)
    {
        prize.AddPicture(slot);
        var outline = Drawing[$"{prize.Kind()}Outline"].Show(slot, "Outline");
        outline.LocalPosition = Vec3.Back * LayerStep;
        var title = slot.AddText("Title", $"{prize}", TitleSize, Palette.Ink).Node;
        title.Add<LocalizedText>();
        title.LocalPosition += TitlePlace;

        // An empty slot's title is half faded, and would be hard to read on the page's picture alone.
        var backing = slot.AddText("Backing", $"{prize}", TitleSize, Rgba.Lerp(Palette.Cream, Palette.Ink, 0.6f));
        backing.Node.Add<LocalizedText>();
        backing.Outline = new(Palette.Cream, 0.3f);
        backing.Node.LocalPosition = TitlePlace;
        Bodies.Circle(slot, Vec2.Zero, Prizes.Radius, PhysicsBodyType.SnapperHolder, slot);
        Bodies.Circle(slot, Vec2.Zero, Prizes.Radius, PhysicsBodyType.DynamicInteraction, slot);
        slot.Add(() =>
            new SnapperHolderSticker
            {
                m_SnapTransforms = [new Node("Spot", slot) { LocalPosition = Vec3.Back * (2 * LayerStep) }],
                m_SnapName = prize.TemplateName(),
                m_StickerSVG = outline.Get<Drawable>()!,
                m_StickerTitle = title,
                m_Materials = Array.ConvertAll(SlotColours, colour => new Material { Colour = colour }),
            }
        );
    }
}
