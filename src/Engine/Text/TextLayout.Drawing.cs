/*
 * Draws the cells that Place has positioned. BuildRuns gathers neighbouring glyphs of one look
 * into Skia text blobs, which are kept until the next placement marks them stale. Draw paints
 * these through DrawLetters, between BeginSkia and EndSkia, and then the inline pictures as quads.
 * The colour and outline are applied while painting, so changing them needs no rebuild.
 */
using System.Numerics;
using SkiaSharp;

namespace Marrowvale.Engine.Text;

public sealed partial class TextLayout
{
    /// <summary>
    /// Shared by all layouts, so DrawLetters sets stroke and colour anew before it paints.
    /// </summary>
    [ProcessWide]
    private static readonly SKPaint Ink = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>
    /// A null colour means that the run takes the colour given to Draw.
    /// </summary>
    private readonly List<(SKTextBlob Shapes, Rgba? Colour)> _runs = [];
    private bool _runsAreStale;

    /// <summary>Draws the text where it was last placed. The colour's alpha also fades coloured words and pictures.</summary>
    public void Draw(Painter painter, in Matrix4x4 matrix, Rgba colour, TextOutline outline = default)
    {
        // Returning here leaves stale runs marked, so they are built once the text is visible.
        if (colour.A <= 0)
        {
            return;
        }

        if (_runsAreStale)
        {
            BuildRuns();
        }

        if (_runs.Count > 0)
        {
            DrawLetters(painter.BeginSkia(matrix), colour, outline);
            painter.EndSkia();
        }

        DrawPictures(painter, matrix, colour);
    }

    private void DrawLetters(SKCanvas canvas, Rgba colour, TextOutline outline)
    {
        // Fonts count y downwards.
        canvas.Scale(1, -1);
        if (outline.Width > 0)
        {
            Ink.IsStroke = true;
            // A stroke straddles the edge and the fill later covers its inner half: a width of 3
            // is stroked as 6 so that 3 show outside.
            Ink.StrokeWidth = 2 * outline.Width;
            Ink.Color = outline.Colour.WithAlpha(outline.Colour.A * colour.A).ToSkia();
            foreach (var (shapes, _) in _runs)
            {
                canvas.DrawText(shapes, 0, 0, Ink);
            }
        }

        // Fills come after all the rims, so that no rim covers a letter of a neighbouring run.
        Ink.IsStroke = false;
        foreach (var (shapes, own) in _runs)
        {
            Ink.Color = (own?.WithAlpha(own.Value.A * colour.A) ?? colour).ToSkia();
            canvas.DrawText(shapes, 0, 0, Ink);
        }
    }

    private void DrawPictures(Painter painter, in Matrix4x4 matrix, Rgba colour)
    {
        foreach (ref readonly var cell in Cells)
        {
            if (cell.Picture is not { } picture || picture.Sheet.SourceOf(picture.Index) is not ({ } texture, var uv))
            {
                continue;
            }

            var em = cell.Size * _scale;
            // The advance already includes the sheet's scale. With aspect 2, scale 1.2 and an em
            // of 20, the picture is 48 wide and 24 high, its middle 6.5 above the baseline.
            var size = new Vec2(cell.Advance, picture.Sheet.Scale) * em;
            var area = Rect.FromCenter(cell.Origin + new Vec2(size.X / 2, LineBreaker.Middle * em), size);
            // Alpha is set to 1 here because the next line multiplies it in; otherwise a fade of
            // 0.5 would become 0.25.
            var tint = picture.Colour ?? (picture.TakesTextColour ? cell.Colour ?? colour.WithAlpha(1) : Rgba.White);
            painter.DrawQuad(texture, area, uv, matrix, tint.WithAlpha(tint.A * colour.A));
        }
    }

    private void BuildRuns()
    {
        _runsAreStale = false;
        _runs.ForEach(run => run.Shapes.Dispose());
        _runs.Clear();
        var cells = Cells;
        for (int start = 0, end = 1; start < cells.Length; start = end++)
        {
            var look = (cells[start].Face, cells[start].Size, cells[start].Colour);
            while (end < cells.Length && (cells[end].Face, cells[end].Size, cells[end].Colour) == look)
            {
                end++;
            }

            // Pictures, tabs and line breaks have no face, so they end a run and add no letters.
            if (look.Face is not null && BuildRun(cells[start..end], look.Face, look.Size * _scale) is { } shapes)
            {
                _runs.Add((shapes, look.Colour));
            }
        }
    }

    private SKTextBlob? BuildRun(ReadOnlySpan<TextCell> cells, FontFace face, float size)
    {
        var ids = new List<ushort>();
        var places = new List<SKPoint>();
        foreach (ref readonly var cell in cells)
        {
            foreach (var glyph in _glyphs.GetRange(cell.FirstGlyph, cell.GlyphCount))
            {
                ids.Add(glyph.Id);
                // Y is negated to undo the flip of the canvas in DrawLetters.
                places.Add(new SKPoint(cell.Origin.X + glyph.X * size, -(cell.Origin.Y + glyph.Y * size)));
            }
        }

        // Hinting and snapping are off so that letters keep the fractional places the layout
        // worked out.
        using var font = new SKFont(face.Typeface, size)
        {
            Subpixel = true,
            BaselineSnap = false,
            Hinting = SKFontHinting.None,
        };
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun([.. ids], font, [.. places]);
        return builder.Build();
    }
}

/// <summary>A rim around letters, which keeps them readable on a picture.</summary>
public readonly record struct TextOutline(Rgba Colour, float Width);
