/*
 * Packs encoded pictures into rows and returns them as one PNG. A first pass decodes each picture,
 * gives it a place and measures the sheet, since the surface can be made only once its size is
 * known. A second pass draws each picture with its label below and disposes it.
 */
using SkiaSharp;

namespace Marrowvale.Workbench.Shots;

/// <summary>Lays labelled pictures out in rows.</summary>
internal static class ContactSheet
{
    public const int Gap = 10;

    private const int LabelHeight = 24;
    private const int NarrowestCell = 120;

    public static byte[] Compose(List<Shot> shots, int width)
    {
        var cells = new List<(string Label, SKImage Image, SKRectI Place)>();
        var x = Gap;
        var y = Gap;
        var right = 0;
        var bottom = 0;
        foreach (var shot in shots)
        {
            var image = SKImage.FromEncodedData(shot.Png);
            var cellWidth = Math.Max(image.Width, NarrowestCell);
            // The test x > Gap keeps a picture wider than the sheet from leaving an empty row
            // before it. At width 1920, cells of 900 start at 10 and 920; a third at 1830 would
            // reach 2740, so it wraps.
            if (x > Gap && x + cellWidth + Gap > width)
            {
                x = Gap;
                // The lowest edge so far already counts label and gap, so the tallest picture of a
                // row decides where the next begins.
                y = bottom;
            }
            cells.Add((shot.Label, image, SKRectI.Create(x, y, cellWidth, image.Height)));
            x += cellWidth + Gap;
            right = Math.Max(right, x);
            bottom = Math.Max(bottom, y + image.Height + LabelHeight + Gap);
        }

        using var surface = SKSurface.Create(new SKImageInfo(right, bottom));
        using var font = new SKFont(SKTypeface.FromFamilyName("Andika"), 15);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        surface.Canvas.Clear(SKColor.Parse("#3b2f4a"));
        foreach (var (label, image, place) in cells)
        {
            surface.Canvas.DrawImage(image, place.Left, place.Top, SKSamplingOptions.Default);
            // Each round swaps the first two characters for one ellipsis, so "abcdef" becomes
            // "…cdef", then "…def". It ends at two characters even if they are still too wide.
            var text = Shortened(label, font, place.Width);
            surface.Canvas.DrawText(text, place.Left, place.Bottom + 18, SKTextAlign.Left, font, ink);
            image.Dispose();
        }
        using var sheet = surface.Snapshot();
        using var png = sheet.Encode();
        return png.ToArray();
    }

    // The end of a name says most.
    private static string Shortened(string label, SKFont font, int width) =>
        label.Length > 2 && font.MeasureText(label) > width ? Shortened("…" + label[2..], font, width) : label;
}

/// <summary>One picture and what to write under it.</summary>
internal sealed record Shot(string Label, byte[] Png);
