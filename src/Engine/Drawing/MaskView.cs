namespace Marrowvale.Engine.Drawing;

/// <summary>An unseen shape that cuts the drawables whose <see cref="Drawable.Masking"/> asks for it.</summary>
public sealed class MaskView : Drawable
{
    public Sprite? Sprite { get; set; }

    public override Box3 LocalBounds => Sprite is { Bounds: var area } ? new(area.Center, area.Size) : default;

    public override void Draw(Painter painter)
    {
        if (Sprite is not null)
        {
            painter.DrawSprite(Sprite, Node.WorldMatrix, Rgba.White);
        }
    }
}
