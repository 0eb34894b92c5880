using Marrowvale.Engine.Drawing.Batching;

namespace Marrowvale.Engine.Drawing;

/// <summary>A picture to draw with. Its coordinates run from (0, 0) at the bottom left to (1, 1), and repeat beyond.</summary>
public abstract class Texture : Asset
{
    public int Width { get; protected set; }
    public int Height { get; protected set; }

    /// <summary>The same for all pictures that come from one drawing.</summary>
    public int SheetId { get; init; }

    public Vec2 Size => new(Width, Height);

    public abstract Rgba ColourAt(Vec2 uv);

    /// <summary>Whether it hides what is behind it. Vector art answers to about a tenth of a unit.</summary>
    public virtual bool IsSolidAt(Vec2 uv) => ColourAt(uv).A > 0.5f;

    /// <summary>The pixels to show the texture with at a magnification, in as many tiles as that takes.</summary>
    internal virtual TileGrid? Tiles(float scale) => null;

    /// <summary>All of the texture in one patch, which has a page to itself if it must repeat.</summary>
    internal abstract Patch Whole(float scale, bool alone);

    /// <summary>Has what <see cref="Whole"/> will give made ready on another thread, if it takes long.</summary>
    internal virtual void Foresee(float scale, bool alone) { }
}
