namespace Marrowvale.Content.Building;

/// <summary>One view of a station's selector, to which the pictures of its parts are added from left to right.</summary>
internal sealed class SelectorRow(Node strip)
{
    private const float Gap = 0.75f;
    private const float NarrowestEntry = 2;
    private const float MiddleBelowTop = 1.1f;

    private static readonly Vec2 PictureRoom = new(2.4f, 1.6f);

    public static SelectorRow Add<TView>(Node panel, string name)
        where TView : UniversalSelectorView, new()
    {
        var node = new Node(name, panel) { LocalPosition = Vec3.Back };
        var strip = new Node("Strip", node);
        node.Add(() =>
            new TView
            {
                m_ViewTransform = strip,
                m_DragTransform = strip,
                m_CentrizeIfWidthShorter = true,
            }
        );
        return new(strip);
    }

    /// <summary>Scales a picture to fill a room and centres it on its parent.</summary>
    /// <returns>Its size then.</returns>
    public static Vec2 Fit(Node picture, ArtPart art, Vec2 room) => Fit(picture, art.Bounds, room);

    /// <summary>Fits a picture by its own bounds, where its drawing doesn't show all of it.</summary>
    public static Vec2 Fit(Node picture, Rect box, Vec2 room)
    {
        const float Largest = 1.3f;
        var scale = MathF.Min(Largest, MathF.Min(room.X / box.Width, room.Y / box.Height));
        picture.LocalPosition = -box.Center * scale;
        picture.LocalScale = new(scale, scale, 1);
        return box.Size * scale;
    }

    /// <summary>Offers a toy, and hands over its picture, which a kit with colours goes on to wire.</summary>
    public Thing Offer(string toy, ArtPart art, bool asMeshes = false) =>
        Offer(toy, art, () => new CompositorTemplateEntity { m_Template = Toys.Template(toy) }, asMeshes);

    /// <summary>Offers a toy by an entry of any class. The entry's node is named "Offer" + the name.</summary>
    public Thing Offer<TEntry>(string name, ArtPart art, Func<TEntry> make, bool asMeshes = false)
        where TEntry : UniversalSelectorEntityBase
    {
        var node = new Node($"Offer{name}", strip);
        var middle = new Node("Middle", node);
        var picture = Thing.On(middle, art, asMeshes);
        picture.Root.Name = "Picture";
        foreach (var marker in art.Descendants().Where(part => part.HasClass("slot") || part.HasClass("plug")))
        {
            picture.NodeOf(marker).Name = $"{marker.Name}InPicture";
        }
        var width = MathF.Max(Fit(picture, art, PictureRoom).X + Gap, NarrowestEntry);
        middle.LocalPosition = new(width / 2, -MiddleBelowTop);
        node.Add(() =>
        {
            var entry = make();
            entry.m_Width = width;
            return entry;
        });
        CompositorViewBase.LineUp(strip);
        return picture;
    }
}
