/*
 * Hands its sprite to the painter under the node's world matrix, mirrored where flipped, and draws
 * nothing without one.
 */
using System.Numerics;

namespace Marrowvale.Engine.Drawing;

/// <summary>Shows a sprite with its pivot on the node.</summary>
public sealed class SpriteView : Drawable
{
    public Sprite? Sprite { get; set; }
    public Rgba Tint { get; set; } = Rgba.White;
    public bool FlipX { get; set; }
    public bool FlipY { get; set; }

    /// <summary>
    /// A flip negates only the centre: with FlipX, 0.3 becomes -0.3.
    /// </summary>
    public override Box3 LocalBounds => Sprite is { Bounds: var area } ? new(area.Center * Flip, area.Size) : default;

    private Vec2 Flip => new(FlipX ? -1 : 1, FlipY ? -1 : 1);

    public override void Draw(Painter painter)
    {
        if (Sprite is not null)
        {
            // The flip multiplies first, so it mirrors about the pivot, before the node's own
            // transform.
            var matrix = FlipX || FlipY ? Matrix4x4.CreateScale(Flip.WithZ(1)) * Node.WorldMatrix : Node.WorldMatrix;
            painter.DrawSprite(Sprite, matrix, Tint, Material);
        }
    }
}
