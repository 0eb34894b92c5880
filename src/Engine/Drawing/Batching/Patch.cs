using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>Where a texture, or a tile of one, is on a page. Without a page there is nothing to draw.</summary>
/// <param name="Page">The pixels.</param>
/// <param name="Place">Where the whole texture would lie on the page.</param>
/// <param name="Covers">The texture coordinates that are worth drawing.</param>
internal readonly record struct Patch(Page? Page, SKRect Place, Rect Covers)
{
    public static Patch Filling(Page page) => new(page, SKRect.Create(page.Size), new(0, 0, 1, 1));

    public SKPoint TexelAt(Vec2 uv) => new(Place.Left + uv.X * Place.Width, Place.Bottom - uv.Y * Place.Height);
}
