namespace Marrowvale.Learning.Accounts;

/// <summary>The row of dots that tells which page of a carousel is in view.</summary>
internal static class PageDots
{
    public const float DimAlpha = 0.55f;

    public static IEnumerable<UiImage> Make(int count, Node pattern, Node parent)
    {
        for (var i = 0; i < count; i++)
        {
            var dot = pattern.Copy(parent);
            dot.SetActive(true);
            yield return dot.Get<UiImage>()!;
        }
    }

    public static void Show(UiImage dot, Vec2 size, float alpha) =>
        (dot.Rect.Size, dot.Colour) = (size, dot.Colour.WithAlpha(alpha));
}
