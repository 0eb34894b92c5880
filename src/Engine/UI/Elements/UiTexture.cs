using System.Numerics;

namespace Marrowvale.Engine.UI.Elements;

/// <summary>A raw texture on a canvas: a video, a web page, a downloaded picture. Without one it is plain colour.</summary>
public class UiTexture : UiElement
{
    public Texture? Texture { get; set; }

    /// <summary>The part of the texture that shows. Beyond 0 to 1 it repeats.</summary>
    public Rect UvRect { get; set; } = new(0, 0, 1, 1);

    public override void Draw(Painter painter, in Matrix4x4 matrix, Rgba colour) =>
        painter.DrawQuad(Texture, Rect.Area, UvRect, matrix, colour);
}
