/*
 * Turns a percentage into a rounded caption and a bar height in proportion to FullHeight, so 50
 * gives 225.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Hub;

/// <summary>How the statistics panel shows a percentage.</summary>
public static class PercentBar
{
    public const float FullHeight = 450;

    public static string Caption(float percent) => ((int)MathF.Round(percent)).AsText() + "%";

    public static void Raise(UiImage bar, float percent) =>
        bar.Rect.Size = new(bar.Rect.Width, percent / 100 * FullHeight);
}
