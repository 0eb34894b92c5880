namespace Marrowvale.Engine.Drawing;

/// <summary>A rectangle of a texture with a pivot: the picture of one thing.</summary>
public sealed class Sprite : Asset
{
    /// <summary>How many pixels of art make one unit of the world.</summary>
    public const float ArtPixelsPerUnit = 100;

    public Sprite(Texture texture, Rect rect, Vec2 pivot)
    {
        Texture = texture;
        Rect = rect;
        Pivot = pivot;
        var size = rect.Size / ArtPixelsPerUnit;
        Bounds = new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        var (width, height) = texture.Size;
        UvRect = new(rect.X / width, rect.Y / height, rect.Width / width, rect.Height / height);
    }

    public Texture Texture { get; }

    /// <summary>Its place in the texture, in pixels from the bottom left. For vector art that is all of it.</summary>
    public Rect Rect { get; }

    /// <summary>Its place in the texture, from 0 to 1.</summary>
    public Rect UvRect { get; }

    /// <summary>The point that lies on the node, from (0, 0) at the bottom left to (1, 1).</summary>
    public Vec2 Pivot { get; }

    /// <summary>The margins that keep their size when it is sliced: left, bottom, right and top, in pixels.</summary>
    public Vec4 Border { get; init; }

    /// <summary>Its size in pixels.</summary>
    public Vec2 Size => Rect.Size;

    /// <summary>What it covers around the pivot, in units.</summary>
    public Rect Bounds { get; }

    /// <summary>A sprite of a whole texture, pivoted at its centre.</summary>
    public static Sprite Of(Texture texture) =>
        new(texture, new(0, 0, texture.Width, texture.Height), new(0.5f, 0.5f)) { Name = texture.Name };

    /// <summary>The opacity at a point given from (0, 0) at the bottom left to (1, 1).</summary>
    public float AlphaAt(Vec2 point) => Texture.ColourAt(UvRect.Min + point * UvRect.Size).A;

    /// <summary>Whether it hides what is behind it, at a point in units from the pivot.</summary>
    public bool IsSolidAt(Vec2 point) =>
        Bounds.Contains(point)
        && Texture.IsSolidAt(
            new(
                (Rect.X + (point.X - Bounds.X) * ArtPixelsPerUnit) / Texture.Width,
                (Rect.Y + (point.Y - Bounds.Y) * ArtPixelsPerUnit) / Texture.Height
            )
        );

    /// <summary>The sprite as a textured mesh; more cells let a skin bend it.</summary>
    public Mesh ToMesh(int columns = 1, int rows = 1)
    {
        var mesh = Mesh.Grid(Bounds, columns, rows);
        mesh.Uvs = [.. mesh.Uvs.Select(uv => UvRect.Min + uv * UvRect.Size)];
        mesh.Texture = Texture;
        mesh.Name = Name;
        return mesh;
    }
}
