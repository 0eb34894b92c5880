namespace Marrowvale.Content.Building;

/// <summary>The stars along the top of a station.</summary>
internal static class Rating
{
    private const float Pitch = 0.95f;
    private const float BelowTop = 0.65f;

    /// <summary>A centred row of unlit stars, below a station's <c>AddTop()</c>.</summary>
    public static ColorDragonCompositorStars AddStars(this Node top, int count)
    {
        var row = new Node("Stars", top) { LocalPosition = Vec3.Down * BelowTop };
        return row.Add(() => new ColorDragonCompositorStars { m_Stars = [.. Enumerable.Range(0, count).Select(Star)] });

        ColorDragonCompositorStar Star(int i)
        {
            var star = Art.Sheet("Building/Kits/Rating")["Star"].Build(row, $"Star{i}");
            star.LocalPosition = Vec3.Right * ((i - (count - 1) / 2f) * Pitch);
            return star.Add(() => new ColorDragonCompositorStar { m_OnOffSceneObject = star["Lit"] });
        }
    }
}
