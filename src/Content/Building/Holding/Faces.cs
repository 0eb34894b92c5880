namespace Marrowvale.Content.Building;

/// <summary>Where the drawn faces are, of people, animals and props alike: their eyes, and what is right below them.</summary>
internal static class Faces
{
    public const string Eyes = "Eyes";

    /// <summary>Of drawings whose eyes are no part of their own.</summary>
    public const string Whole = "Face";

    /// <summary>They hide nothing.</summary>
    private static readonly string[] Lights = ["Glow", "Halo", "Light", "Lit", "Rays"];

    /// <summary>As a share of the width over both eyes.</summary>
    private const float MouthBelow = 0.5f;
    private const float Cheek = 0.1f;

    /// <summary>The face of one thing, without those that it carries.</summary>
    public static Rect? Of(Node thing) => First(thing)?.Area;

    public static Node? HeadOf(Node thing) => First(thing)?.Part.Parent;

    /// <summary>Every face in play at or below a node.</summary>
    public static void Collect(Node node, List<(Node Part, Rect Area)> into)
    {
        var before = into.Count;
        if (node.Name == Eyes)
        {
            Add(node, MouthBelow, into);
            return;
        }
        foreach (var child in node.Children)
        {
            if (child.IsActiveSelf)
            {
                Collect(child, into);
            }
        }
        if (node.Name == Whole && into.Count == before)
        {
            Add(node, below: 0, into);
        }
    }

    /// <summary>What its own pictures cover, without the things that it carries, unless it wears them.</summary>
    public static Rect DrawnArea(Node node, bool worn = false)
    {
        var area = default(Rect);
        foreach (var picture in PicturesOf(node, worn))
        {
            var box = picture.Bounds.XY;
            area =
                box.IsEmpty ? area
                : area.IsEmpty ? box
                : area.Union(box);
        }
        return area;
    }

    /// <summary>Those that make up its drawn area.</summary>
    public static List<Drawable> PicturesOf(Node node, bool worn = false)
    {
        var pictures = new List<Drawable>();
        Visit(node);
        return pictures;

        void Visit(Node part)
        {
            // Of what is still to be built, dashes show the outline.
            if (part.Get<CompositorObjectTypeBase>()?.IsTemplatePart() == true)
            {
                return;
            }
            if (part.Get<Drawable>() is SpriteView or MeshView)
            {
                pictures.Add(part.Get<Drawable>()!);
            }
            foreach (var child in part.Children)
            {
                // A snowman or a ship is made of things.
                var isOwn = worn || !child.Has<DynamicObject>() || child.Has<CompositorSnapper>();
                if (isOwn && child.IsActiveSelf && !Lights.Contains(child.Name))
                {
                    Visit(child);
                }
            }
        }
    }

    private static (Node Part, Rect Area)? First(Node thing)
    {
        var found = new List<(Node Part, Rect Area)>();
        Collect(thing, found);
        return found.Count > 0 ? found[0] : null;
    }

    private static void Add(Node part, float below, List<(Node Part, Rect Area)> into)
    {
        var area = DrawnArea(part);
        if (!area.IsEmpty)
        {
            // Who lies down has the mouth beside the eyes.
            var down = part.VectorToWorld(Vec3.Down).XY.Normalized * (below * MathF.Max(area.Width, area.Height));
            var face = area.Union(new(area.X + down.X, area.Y + down.Y, area.Width, area.Height));
            into.Add((part, face.Grown(Cheek * face.Width)));
        }
    }
}
