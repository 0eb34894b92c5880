namespace Marrowvale.Engine.UI;

/// <summary>Room kept free inside the four edges of a rectangle. A single number stands for all four.</summary>
public readonly record struct Margins(float Left, float Bottom, float Right, float Top)
{
    public Vec2 Size => new(Left + Right, Bottom + Top);

    public static implicit operator Margins(float all) => new(all, all, all, all);

    public Rect Inside(Rect area) => new(area.X + Left, area.Y + Bottom, area.Width - Size.X, area.Height - Size.Y);
}
