namespace Marrowvale.Engine.Text;

/// <summary>Works out which stretches of text run right to left, and the order in which a line shows them.</summary>
internal static class WritingDirection
{
    private enum Kind : byte
    {
        Neutral,
        Left,
        Right,

        /// <summary>A number among right-to-left words: it sits like one of them but reads left to right.</summary>
        Number,
    }

    public static void AssignLevels(Span<TextCell> cells)
    {
        var start = 0;
        for (var i = 0; i < cells.Length; i++)
        {
            if (cells[i].Character == '\n' || i == cells.Length - 1)
            {
                AssignParagraph(cells[start..(i + 1)]);
                start = i + 1;
            }
        }
    }

    /// <summary>Fills <paramref name="order"/> with the indices of a line's cells from left to right.</summary>
    public static void Arrange(ReadOnlySpan<TextCell> line, Span<int> order)
    {
        for (var i = 0; i < line.Length; i++)
        {
            order[i] = i;
        }

        for (var level = 2; level >= 1; level--)
        {
            for (var start = 0; start < line.Length; start++)
            {
                var end = start;
                while (end < line.Length && line[order[end]].Level >= level)
                {
                    end++;
                }

                order[start..end].Reverse();
                start = end;
            }
        }
    }

    private static void AssignParagraph(Span<TextCell> cells)
    {
        var kinds = new Kind[cells.Length];
        for (var i = 0; i < cells.Length; i++)
        {
            kinds[i] = KindOf(cells[i].Character);
        }

        var rightToLeft = kinds.FirstOrDefault(kind => kind is Kind.Left or Kind.Right) == Kind.Right;
        var paragraph = rightToLeft ? Kind.Right : Kind.Left;
        ResolveNumbers(cells, kinds, paragraph);
        ResolveNeutrals(kinds, paragraph);
        for (var i = 0; i < cells.Length; i++)
        {
            cells[i].Level = kinds[i] switch
            {
                Kind.Right => 1,
                Kind.Left when !rightToLeft => 0,
                _ => 2,
            };
        }
    }

    private static void ResolveNumbers(ReadOnlySpan<TextCell> cells, Kind[] kinds, Kind lastLetter)
    {
        for (var i = 0; i < kinds.Length; i++)
        {
            var betweenDigits =
                i > 0 && i + 1 < kinds.Length && kinds[i - 1] == Kind.Number && kinds[i + 1] == Kind.Number;
            if (betweenDigits && cells[i].Character is '.' or ',' or ':' or '/')
            {
                kinds[i] = Kind.Number;
            }
            else if (kinds[i] is Kind.Left or Kind.Right)
            {
                lastLetter = kinds[i];
            }
            else if (kinds[i] == Kind.Number && lastLetter == Kind.Left)
            {
                kinds[i] = Kind.Left;
            }
        }
    }

    private static void ResolveNeutrals(Kind[] kinds, Kind paragraph)
    {
        Kind SideAt(int i) =>
            i < 0 || i >= kinds.Length ? paragraph
            : kinds[i] == Kind.Left ? Kind.Left
            : Kind.Right;

        for (var start = 0; start < kinds.Length; start++)
        {
            var end = start;
            while (end < kinds.Length && kinds[end] == Kind.Neutral)
            {
                end++;
            }

            kinds.AsSpan(start..end).Fill(SideAt(start - 1) == SideAt(end) ? SideAt(end) : paragraph);
            start = end;
        }
    }

    private static Kind KindOf(char character) =>
        character switch
        {
            _ when char.IsDigit(character) => Kind.Number,
            (>= '\u0590' and <= '\u08FF') or (>= '\uFB1D' and <= '\uFDFF') or (>= '\uFE70' and <= '\uFEFC') =>
                Kind.Right,
            _ when char.IsLetter(character) => Kind.Left,
            _ => Kind.Neutral,
        };
}
