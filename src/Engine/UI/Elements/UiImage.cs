using System.Numerics;

namespace Marrowvale.Engine.UI.Elements;

/// <summary>The way in which a partly filled image grows.</summary>
public enum FillDirection
{
    Right,
    Left,
    Up,
    Down,

    /// <summary>Round the centre, from twelve o'clock.</summary>
    Clockwise,
}

/// <summary>A sprite on a canvas, or without one a plain rectangle of colour.</summary>
public class UiImage : UiElement
{
    private const int WedgeSteps = 8;

    public Sprite? Sprite { get; set; }

    public Material? Material { get; set; }

    /// <summary>Whether a sprite that has borders keeps them at their size.</summary>
    public bool Sliced { get; set; } = true;

    /// <summary>Makes the borders of a sliced sprite, and so its corners, larger or smaller.</summary>
    public float BorderScale { get; set; } = 1;

    public bool KeepsAspect { get; set; }

    /// <summary>The share that shows, from 0 to 1.</summary>
    public float FillAmount
    {
        get;
        set => field = float.IsNaN(value) ? 0 : Maths.Clamp01(value);
    } = 1;

    public FillDirection FillDirection { get; set; }

    /// <summary>Touches pass through where the sprite is less opaque than this.</summary>
    public float MinimumHitAlpha { get; set; }

    public override Rect DrawnArea
    {
        get
        {
            var area = Rect.Area;
            if (!KeepsAspect || ShownSprite is not { Size: { X: > 0, Y: > 0 } size })
            {
                return area;
            }

            return Numerics.Rect.FromCenter(area.Center, size * MathF.Min(area.Width / size.X, area.Height / size.Y));
        }
    }

    /// <summary>Shown in place of the sprite while a control is pressed.</summary>
    internal Sprite? StandIn { get; set; }

    private Sprite? ShownSprite => StandIn ?? Sprite;

    private bool IsSliced => Sliced && ShownSprite is { Border: not (0, 0, 0, 0) };

    // A screen may still be known somewhere after it is gone, and its downloaded pictures take megabytes.
    public override void OnTearDown() => Sprite = null;

    /// <summary>Gives the rectangle one unit for each pixel of the sprite.</summary>
    public void SetNativeSize()
    {
        if (Sprite is not null)
        {
            Rect.Size = Sprite.Size;
        }
    }

    public override bool Covers(Vec2 screenPoint)
    {
        if (MinimumHitAlpha <= 0 || Sprite is null)
        {
            return base.Covers(screenPoint);
        }

        var area = DrawnArea;
        var point = Rect.ToLocal(screenPoint);
        return !Rect.IsCollapsed
            && area.Contains(point)
            && Sprite.AlphaAt(new((point.X - area.X) / area.Width, (point.Y - area.Y) / area.Height))
                >= MinimumHitAlpha;
    }

    public override void Draw(Painter painter, in Matrix4x4 matrix, Rgba colour)
    {
        var area = DrawnArea;
        if (area.IsEmpty || FillAmount <= 0)
        {
            return;
        }

        if (FillAmount >= 1)
        {
            DrawWhole(painter, area, matrix, colour);
        }
        else if (FillDirection == FillDirection.Clockwise)
        {
            DrawWedge(painter, area, matrix, colour);
        }
        else if (IsSliced)
        {
            // A bar keeps its round end as it grows.
            DrawWhole(painter, FilledPart(area), matrix, colour);
        }
        else
        {
            painter.PushClip(FilledPart(area), matrix);
            DrawWhole(painter, area, matrix, colour);
            painter.PopClip();
        }
    }

    private void DrawWhole(Painter painter, Rect area, in Matrix4x4 matrix, Rgba colour)
    {
        if (IsSliced)
        {
            painter.DrawSliced(ShownSprite!, area, matrix, colour, BorderScale, Material);
        }
        else
        {
            painter.DrawQuad(ShownSprite?.Texture, area, ShownSprite?.UvRect ?? default, matrix, colour, Material);
        }
    }

    private Rect FilledPart(Rect area)
    {
        var (width, height) = area.Size * FillAmount;
        return FillDirection switch
        {
            FillDirection.Right => area with { Width = width },
            FillDirection.Left => area with { X = area.Right - width, Width = width },
            FillDirection.Up => area with { Height = height },
            _ => area with { Y = area.Top - height, Height = height },
        };
    }

    // A fan from the centre to the rectangle's corners and the middles of its edges.
    private void DrawWedge(Painter painter, Rect area, in Matrix4x4 matrix, Rgba colour)
    {
        var uv = ShownSprite?.UvRect ?? default;
        for (var step = 0; step < FillAmount * WedgeSteps; step++)
        {
            var from = OnRim((float)step / WedgeSteps);
            var to = OnRim(MathF.Min((step + 1f) / WedgeSteps, FillAmount));
            painter.DrawTriangles(
                ShownSprite?.Texture,
                [area.Center, area.Center + from * area.Size, area.Center + to * area.Size],
                [uv.Center, uv.Center + from * uv.Size, uv.Center + to * uv.Size],
                [],
                [0, 1, 2],
                matrix,
                colour,
                Material
            );
        }
    }

    private static Vec2 OnRim(float turns)
    {
        var direction = Vec2.FromAngle(90 - turns * 360);
        return direction / (2 * MathF.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y)));
    }
}
