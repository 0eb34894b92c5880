/*
 * Gives each cell its writing level, its face, its glyphs and its width in ems. Shape first has
 * the levels assigned and the faces chosen, since both decide where a run ends, and then passes
 * each run to ShapeRun. Glyphs go into one shared list, where a cell finds its own by FirstGlyph
 * and GlyphCount. Cells must arrive with zero counts and advances, because ShapeRun adds to them.
 */
using System.Globalization;
using HarfBuzzSharp;

namespace Marrowvale.Engine.Text;

/// <summary>Turns characters into the shapes of a font, joined and kerned, in units that serve every size.</summary>
internal static class TextShaper
{
    // Without these every Latin letter keeps a box of its own, for the caret and for children learning letters.
    private static Feature[] NoLigatures() => [new(Tag.Parse("liga"), 0), new(Tag.Parse("clig"), 0)];

    public static void Shape(Span<TextCell> cells, string family, List<Glyph> glyphs)
    {
        glyphs.Clear();
        WritingDirection.AssignLevels(cells);
        ChooseFaces(cells, family);
        using var buffer = new HarfBuzzSharp.Buffer();
        for (int start = 0, end = 1; start < cells.Length; start = end++)
        {
            while (end < cells.Length && cells[end].Face == cells[start].Face && cells[end].Level == cells[start].Level)
            {
                end++;
            }

            // Cells without a face get no glyphs and keep the advance from ChooseFaces, which is
            // zero for a line break.
            if (cells[start].Face is { } face)
            {
                ShapeRun(cells[start..end], face, buffer, glyphs);
            }
        }
    }

    private static void ChooseFaces(Span<TextCell> cells, string family)
    {
        for (var i = 0; i < cells.Length; i++)
        {
            ref var cell = ref cells[i];
            if (cell.Picture is { } picture)
            {
                cell.Advance = picture.Sheet.AspectOf(picture.Index) * picture.Sheet.Scale;
            }
            else if (cell.Character == '\t')
            {
                cell.Advance = 1;
            }
            else if (i > 0 && cells[i - 1].Face is { } previous && ClingsToPrevious(cell.Character, previous))
            {
                cell.Face = previous;
            }
            else if (!char.IsControl(cell.Character))
            {
                // Both halves of a pair are needed to find the face; the second half then clings
                // to the first, which keeps them in one run.
                var paired = i + 1 < cells.Length && char.IsSurrogatePair(cell.Character, cells[i + 1].Character);
                var codePoint = paired ? char.ConvertToUtf32(cell.Character, cells[i + 1].Character) : cell.Character;
                cell.Face = FontFace.For(family, cell.Bold, codePoint);
            }
        }
    }

    /// <summary>
    /// A change of face would cut the run and keep its characters from joining. A mark stays only
    /// if the previous face can draw it; a format character, such as a zero-width joiner, stays
    /// regardless.
    /// </summary>
    private static bool ClingsToPrevious(char character, FontFace previous) =>
        char.IsLowSurrogate(character)
        || char.GetUnicodeCategory(character) switch
        {
            UnicodeCategory.Format => true,
            UnicodeCategory.NonSpacingMark => previous.Has(character),
            _ => false,
        };

    private static void ShapeRun(Span<TextCell> run, FontFace face, HarfBuzzSharp.Buffer buffer, List<Glyph> glyphs)
    {
        var characters = new char[run.Length];
        for (var i = 0; i < run.Length; i++)
        {
            characters[i] = run[i].Character;
        }

        buffer.ClearContents();
        buffer.AddUtf16(characters.AsSpan());
        // The direction is set first, as guessing only fills in what is still unset.
        buffer.Direction = run[0].IsRightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        buffer.GuessSegmentProperties();
        face.Shaper.Shape(buffer, run[0].IsRightToLeft ? [] : NoLigatures());

        const float em = FontFace.StepsPerEm;
        var shapes = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < shapes.Length; i++)
        {
            // The cluster is the index of a UTF-16 unit in the run. When several units become one
            // shape, the others keep no glyphs and no width.
            ref var cell = ref run[(int)shapes[i].Cluster];
            if (cell.GlyphCount++ == 0)
            {
                cell.FirstGlyph = glyphs.Count;
            }

            // The offset counts from the pen, so the advance so far is added before it grows:
            // after 1024 steps, an offset of -512 gives 0.5 - 0.25 = 0.25 em from the cell's
            // origin.
            glyphs.Add(
                new Glyph((ushort)shapes[i].Codepoint, cell.Advance + places[i].XOffset / em, places[i].YOffset / em)
            );
            cell.Advance += places[i].XAdvance / em;
        }
    }
}
