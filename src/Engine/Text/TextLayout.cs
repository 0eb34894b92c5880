using System.Runtime.InteropServices;

namespace Marrowvale.Engine.Text;

/// <summary>Text placed in a box. It shapes only when the words change and breaks lines only when the box does.</summary>
/// <remarks>Indices count shown characters, so tags are left out and an inline picture is one character.</remarks>
public sealed partial class TextLayout
{
    private const int FitSearchSteps = 7;

    private readonly List<TextCell> _cells = [];
    private readonly List<Glyph> _glyphs = [];
    private readonly List<TextLine> _lines = [];
    private readonly List<TextLine> _trialLines = [];
    private string? _text;
    private TextStyle _style;
    private Rect? _box;
    private float _scale = 1;
    private (float Width, Vec2 Size)? _measured;

    public int CharacterCount => _cells.Count;

    public IReadOnlyList<TextLine> Lines => _lines;

    /// <summary>The room that the placed text takes.</summary>
    public Rect Bounds { get; private set; }

    /// <summary>The size of the letters after best fit.</summary>
    public float FittedSize => _style.Size * _scale;

    /// <summary>Whether the text sticks out of its box.</summary>
    public bool Overflows { get; private set; }

    /// <summary>The characters as shown, without tags.</summary>
    public string ShownText => string.Concat(_cells.Select(cell => cell.Character));

    private Span<TextCell> Cells => CollectionsMarshal.AsSpan(_cells);

    public void SetText(string text, in TextStyle style)
    {
        if (text == _text && style == _style)
        {
            return;
        }

        _text = text;
        _style = style;
        _box = null;
        _measured = null;
        Markup.Read(text, style, _cells);
        TextShaper.Shape(Cells, style.Family, _glyphs);
    }

    /// <summary>The size the text would like, at its full letter size, when lines may be this wide.</summary>
    public Vec2 Measure(float width = float.PositiveInfinity)
    {
        if (_measured?.Width != width)
        {
            Break(1, width, _trialLines);
            _measured = (width, SizeOf(_trialLines));
        }

        return _measured.Value.Size;
    }

    public void Place(Rect box)
    {
        if (_box is { } last && last.Min == box.Min && last.Size == box.Size)
        {
            return;
        }

        _box = box;
        _scale = BestScale(box.Size);
        Break(_scale, box.Width, _lines);
        var size = SizeOf(_lines);
        var shares = _style.Alignment.ToShares();
        var corner = box.Min + (box.Size - size) * shares;
        Bounds = new Rect(corner.X, corner.Y, size.X, size.Y);
        Overflows = _cells.Count > 0 && !IsWithin(size, box.Size);

        var top = Bounds.Max.Y;
        for (var i = 0; i < _lines.Count; i++)
        {
            var line = _lines[i];
            var left = box.X + (box.Width - line.Width) * shares.X;
            _lines[i] = line with { Box = new Rect(left, top - line.Height, line.Width, line.Height) };
            PlaceCells(i, new Vec2(left, top - line.Ascent));
            top -= line.Height * _style.LineSpacing;
        }

        _runsAreStale = true;
    }

    /// <summary>The room of a character: as wide as it is, as high as its line.</summary>
    public Rect CharacterBox(int index)
    {
        var cell = _cells[index];
        var line = _lines[cell.Line].Box;
        return new Rect(cell.Origin.X, line.Y, cell.Advance * cell.Size * _scale, line.Height);
    }

    /// <summary>One box for each line that a stretch of characters touches.</summary>
    public void GetBoxes(int start, int count, List<Rect> boxes)
    {
        boxes.Clear();
        start = Math.Max(start, 0);
        for (var i = start; i < Math.Min(start + count, _cells.Count); i++)
        {
            var box = CharacterBox(i);
            if (i == start || _cells[i].Line != _cells[i - 1].Line)
            {
                boxes.Add(box);
                continue;
            }

            var left = Math.Min(boxes[^1].X, box.X);
            boxes[^1] = new Rect(left, box.Y, Math.Max(boxes[^1].Max.X, box.Max.X) - left, box.Height);
        }
    }

    /// <summary>A box without width where the caret stands before a character, or after the last.</summary>
    public Rect CaretBox(int index)
    {
        var atEnd = index >= _cells.Count;
        if (atEnd && _lines[^1].Start == _lines[^1].End)
        {
            return _lines[^1].Box;
        }

        index = Math.Clamp(index, 0, _cells.Count - 1);
        var box = CharacterBox(index);
        return new Rect(atEnd == _cells[index].IsRightToLeft ? box.X : box.Max.X, box.Y, 0, box.Height);
    }

    /// <summary>The caret place nearest to a point.</summary>
    public int CaretAt(Vec2 point)
    {
        var number = 0;
        while (number < _lines.Count - 1 && point.Y < _lines[number].Box.Y)
        {
            number++;
        }

        var line = _lines[number];
        var last = number == _lines.Count - 1 ? line.End : line.End - 1;
        return Enumerable
            .Range(line.Start, last - line.Start + 1)
            .Where(i => i == line.Start || i == _cells.Count || _cells[i].Advance > 0 || _cells[i].Character == '\n')
            .MinBy(i => Math.Abs(CaretBox(i).X - point.X));
    }

    /// <summary>The target of the link under a point, if there is one.</summary>
    public string? LinkAt(Vec2 point)
    {
        for (var i = 0; i < _cells.Count; i++)
        {
            if (_cells[i].Link is { } link && CharacterBox(i).Contains(point))
            {
                return link;
            }
        }

        return null;
    }

    private bool Break(float scale, float width, List<TextLine> lines) =>
        LineBreaker.Break(Cells, scale, _style.Wraps ? width : float.PositiveInfinity, _style.Size, lines);

    private float BestScale(Vec2 room)
    {
        if (_style.SmallestSize <= 0 || _style.SmallestSize >= _style.Size || FitsAt(1, room))
        {
            return 1;
        }

        float fitting = _style.SmallestSize / _style.Size,
            tooLarge = 1;
        for (var i = 0; i < FitSearchSteps; i++)
        {
            var middle = (fitting + tooLarge) / 2;
            (fitting, tooLarge) = FitsAt(middle, room) ? (middle, tooLarge) : (fitting, middle);
        }

        return fitting;
    }

    private bool FitsAt(float scale, Vec2 room) =>
        Break(scale, room.X, _trialLines) && IsWithin(SizeOf(_trialLines), room);

    private static bool IsWithin(Vec2 size, Vec2 room) =>
        size.X <= room.X + LineBreaker.Tolerance && size.Y <= room.Y + LineBreaker.Tolerance;

    private Vec2 SizeOf(List<TextLine> lines)
    {
        float width = 0,
            height = 0;
        for (var i = 0; i < lines.Count; i++)
        {
            width = Math.Max(width, lines[i].Width);
            height += lines[i].Height * (i < lines.Count - 1 ? _style.LineSpacing : 1);
        }

        return new Vec2(width, height);
    }

    private void PlaceCells(int lineNumber, Vec2 pen)
    {
        var line = Cells[_lines[lineNumber].Start.._lines[lineNumber].End];
        var ink = LineBreaker.InkLength(line);
        var order = ink <= 256 ? stackalloc int[ink] : new int[ink];
        WritingDirection.Arrange(line[..ink], order);
        var left = pen;
        for (var i = 0; i < line.Length; i++)
        {
            ref var cell = ref line[i < ink ? order[i] : i];
            var step = new Vec2(cell.Advance * cell.Size * _scale, 0);
            cell.Line = lineNumber;

            // Blanks at the end hang outside the line, on the side it reads towards.
            if (i >= ink && cell.IsRightToLeft)
            {
                cell.Origin = left -= step;
                continue;
            }

            cell.Origin = pen;
            pen += step;
        }
    }
}
