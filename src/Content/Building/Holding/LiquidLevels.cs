using static System.FormattableString;

namespace Marrowvale.Content.Building;

/// <summary>Pictures of a shape filled to every level, so that a vessel of any form needs only its outline drawn.</summary>
internal static class LiquidLevels
{
    private const int Steps = 24;
    private const float SurfacePixels = 5;

    /// <summary>Puts a view on the node, and gives the clip that fills it from empty to full.</summary>
    public static MotionClip Filling(Node liquid, Vec2[] outline)
    {
        var levels = Draw([.. outline.Select(point => new Vec2(point.X, -point.Y) * Sprite.ArtPixelsPerUnit)]);
        var view = new Node("Level", liquid);
        view.Add(() => new SpriteView { Sprite = levels[0] });
        view.SetActive(false);
        return new MotionClip("Fill", 1).Show(view.Name, from: 0.0001).Sprites(view.Name, levels);
    }

    /// <summary>In white and greys, which the liquid's colour tints.</summary>
    private static Sprite[] Draw(Vec2[] outline)
    {
        var box = Rect.Around(outline);
        var points = string.Join(' ', outline.Select(point => Invariant($"{point.X},{point.Y}")));
        var levels = Enumerable.Range(1, Steps).Select(step => Level(step, box));
        var svg = $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="-500 -500 1000 1000">
              <clipPath id="inside"><polygon points="{points}"/></clipPath>{string.Concat(levels)}
            </svg>
            """;
        return [.. new ArtSheet(nameof(LiquidLevels), svg).Root.Children.Select(level => level.Sprite)];
    }

    private static string Level(int step, Rect box)
    {
        var top = box.Max.Y - box.Height * step / Steps;
        return $"""
            <g id="Level{step}"><g clip-path="url(#inside)">
              {Band(box.Left, box.Height, "#f1f1f1")}{Band(box.Right - box.Width / 4, box.Height, "#e0e0e0")}
              {Band(box.Left, SurfacePixels, "#ffffff")}
            </g></g>
            """;

        string Band(float left, float height, string fill) =>
            Invariant($"""<path d="M{left} {top}H{box.Right}v{height}H{left}z" fill="{fill}"/>""");
    }
}
