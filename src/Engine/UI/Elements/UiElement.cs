using System.Numerics;

namespace Marrowvale.Engine.UI.Elements;

/// <summary>Something seen in a rectangle of a canvas, which also stops touches there unless told not to.</summary>
public abstract class UiElement : Component
{
    private UiRect? _rect;

    public Rgba Colour { get; set; } = Rgba.White;

    public bool TakesTouches { get; set; } = true;

    public float Alpha
    {
        get => Colour.A;
        set => Colour = Colour.WithAlpha(value);
    }

    public UiRect Rect => _rect ??= Node.UiRect;

    /// <summary>The nearest canvas that it is on.</summary>
    public UiCanvas? Canvas => GetAbove<UiCanvas>(includeInactive: true);

    /// <summary>What it may paint, in the node's space.</summary>
    public virtual Rect DrawnArea => Rect.Area;

    public virtual bool Covers(Vec2 screenPoint) => Rect.Contains(screenPoint);

    /// <param name="matrix">From the node's space to the screen.</param>
    /// <param name="colour">Its own colour, faded by the groups above.</param>
    public abstract void Draw(Painter painter, in Matrix4x4 matrix, Rgba colour);
}
