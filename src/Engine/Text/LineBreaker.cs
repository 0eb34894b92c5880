namespace Marrowvale.Engine.Text;

/// <summary>Cuts shaped text into lines: between words where it can, inside a word only where it must.</summary>
internal static class LineBreaker
{
    // Fixed line measures, in ems, keep text in the same place whichever font ends up drawing it.
    public const float Ascent = 0.95f;
    public const float Descent = 0.3f;

    /// <summary>How far above the baseline the middle of a line, a digit or an inline picture lies.</summary>
    public const float Middle = (Ascent - Descent) / 2;

    public const float Tolerance = 0.05f;

    /// <summary>Fills <paramref name="lines"/>, and answers false when a word had to be cut in two.</summary>
    public static bool Break(
        ReadOnlySpan<TextCell> cells,
        float scale,
        float width,
        float emptySize,
        List<TextLine> lines
    )
    {
        lines.Clear();
        var wordsWhole = true;
        var start = 0;
        while (start < cells.Length)
        {
            var end = FindEnd(cells, start, (width + Tolerance) / scale, ref wordsWhole);
            lines.Add(Measure(cells, start, end, scale));
            start = end;
        }

        if (cells.IsEmpty || cells[^1].Character == '\n')
        {
            lines.Add(new TextLine(start, start, 0, Ascent * emptySize * scale, Descent * emptySize * scale));
        }

        return wordsWhole;
    }

    /// <summary>How many of a line's cells are left without the blanks at its end.</summary>
    public static int InkLength(ReadOnlySpan<TextCell> line)
    {
        var length = line.Length;
        while (length > 0 && IsBlank(line[length - 1].Character))
        {
            length--;
        }

        return length;
    }

    private static int FindEnd(ReadOnlySpan<TextCell> cells, int start, float room, ref bool wordsWhole)
    {
        var lastChance = start;
        for (var i = start; i < cells.Length; i++)
        {
            var character = cells[i].Character;
            if (character == '\n')
            {
                return i + 1;
            }

            if (i > start && CanBreakBetween(cells[i - 1].Character, character))
            {
                lastChance = i;
            }

            room -= cells[i].Advance * cells[i].Size;
            if (room < 0 && i > start && cells[i].Advance > 0 && !IsBlank(character))
            {
                wordsWhole &= lastChance > start;
                return lastChance > start ? lastChance : i;
            }
        }

        return cells.Length;
    }

    private static TextLine Measure(ReadOnlySpan<TextCell> cells, int start, int end, float scale)
    {
        var line = cells[start..end];
        float width = 0,
            ascent = 0,
            descent = 0;
        foreach (ref readonly var cell in line[..InkLength(line)])
        {
            width += cell.Advance * cell.Size;
        }

        foreach (ref readonly var cell in line)
        {
            var halfHeight = (cell.Picture?.Sheet.Scale ?? Ascent + Descent) / 2;
            ascent = Math.Max(ascent, (halfHeight + Middle) * cell.Size);
            descent = Math.Max(descent, (halfHeight - Middle) * cell.Size);
        }

        return new TextLine(start, end, width * scale, ascent * scale, descent * scale);
    }

    private static bool IsBlank(char character) => char.IsWhiteSpace(character) && character != '\u00A0';

    private static bool CanBreakBetween(char before, char after) =>
        !IsBlank(after) && (IsBlank(before) || (before == '-' && char.IsLetter(after)) || StandsAlone(after));

    // Pictures and East Asian characters have no blanks between them.
    private static bool StandsAlone(char character) =>
        character is TextCell.PictureMark or (>= '\u3041' and <= '\u9FFF');
}
