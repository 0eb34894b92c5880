/*
 * Walks the text once and turns it into cells, each stamped with the style in force at that point.
 * Read tries the tag pattern at each '<' when rich text is on; Apply then changes the reader's
 * state or adds a cell of its own, and Add copies the state into the new cell. A tag that Apply
 * refuses is shown, beginning with its '<'. Level, face, glyphs and advance stay at zero or null
 * here, for TextShaper to fill in.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Marrowvale.Engine.Text;

/// <summary>Reads rich text into cells. Anything that is not a known tag, such as "3 &lt; 5", stays as it is.</summary>
internal sealed partial class Markup
{
    private const float LargestSize = 2000;

    private readonly List<TextCell> _cells;
    private readonly TextStyle _style;
    /// <summary>
    /// The top is the size in force; when the stack is empty, the style's own size holds.
    /// </summary>
    private readonly Stack<float> _sizes = [];
    private readonly Stack<Rgba> _colours = [];
    /// <summary>
    /// A count rather than a flag, so that in "&lt;b&gt;&lt;b&gt;x&lt;/b&gt;y&lt;/b&gt;" the y is
    /// still bold.
    /// </summary>
    private int _boldDepth;
    private string? _link;

    private Markup(TextStyle style, List<TextCell> cells)
    {
        _style = style;
        _cells = cells;
    }

    public static void Read(string text, TextStyle style, List<TextCell> cells)
    {
        cells.Clear();
        var reader = new Markup(style, cells);
        for (var i = 0; i < text.Length; i++)
        {
            if (style.RichText && text[i] == '<' && TagPattern().Match(text, i) is { Success: true } tag)
            {
                if (reader.Apply(tag))
                {
                    // The loop adds the last step: a tag of 3 characters at 4 moves i to 6, and
                    // reading goes on at 7.
                    i += tag.Length - 1;
                    continue;
                }
            }

            reader.Add(text[i]);
        }
    }

    private void Add(char character, InlinePicture? picture = null) =>
        _cells.Add(
            new TextCell
            {
                Character = character,
                Bold = _style.Bold || _boldDepth > 0,
                Size = _sizes.TryPeek(out var size) ? size : _style.Size,
                Colour = _colours.TryPeek(out var colour) ? colour : null,
                Link = _link,
                Picture = picture,
            }
        );

    /// <summary>
    /// Answers false for an unknown tag or an unreadable size or colour, which makes Read show it
    /// as text.
    /// </summary>
    private bool Apply(Match tag)
    {
        var value = tag.Groups["value"].Value;
        switch (tag.Groups["tag"].Value.ToLowerInvariant())
        {
            case "b":
                _boldDepth++;
                return true;
            case "/b":
                // Without the floor, a stray closing tag would cancel the next opening one.
                _boldDepth = Math.Max(0, _boldDepth - 1);
                return true;
            case "br":
                Add('\n');
                return true;
            case "size" when ReadSize(value) is { } size:
                _sizes.Push(size);
                return true;
            case "/size":
                _sizes.TryPop(out _);
                return true;
            case "color" when ReadColour(value) is { } colour:
                _colours.Push(colour);
                return true;
            case "/color":
                _colours.TryPop(out _);
                return true;
            case "a":
                _link = Attribute(tag, "href");
                return _link != null;
            case "/a":
                _link = null;
                return true;
            case "sprite":
                AddPicture(tag, value);
                return true;
            default:
                return false;
        }
    }

    // A picture that is not there leaves nothing behind: a child must never see its tag.
    private void AddPicture(Match tag, string value)
    {
        // A failed parse leaves index at 0, so a tag with only a sheet name shows that sheet's
        // first picture, while "<sprite=3>" means picture 3 of the default sheet.
        var isIndex = int.TryParse(value, CultureInfo.InvariantCulture, out var index);
        if (InlineSheet.Named(isIndex || value == "" ? InlineSheet.DefaultName : value) is not { } sheet)
        {
            return;
        }

        // A name wins over an index. An unknown name gives -1, which the range check below turns
        // away.
        if (Attribute(tag, "name") is { } name)
        {
            index = sheet.IndexOf(name);
        }
        else if (int.TryParse(Attribute(tag, "index"), CultureInfo.InvariantCulture, out var given))
        {
            index = given;
        }

        if (index >= 0 && index < sheet.Count)
        {
            var colour = ReadColour(Attribute(tag, "color") ?? "");
            Add(TextCell.PictureMark, new InlinePicture(sheet, index, colour, Attribute(tag, "tint") == "1"));
        }
    }

    /// <summary>
    /// Each repetition in the pattern captures one name and one setting, so the two lists pair up
    /// by position. Searching from the end lets the last of several equal names win.
    /// </summary>
    private static string? Attribute(Match tag, string name)
    {
        var names = tag.Groups["name"].Captures;
        for (var i = names.Count - 1; i >= 0; i--)
        {
            if (names[i].Value.Equals(name, StringComparison.OrdinalIgnoreCase))
            {
                return tag.Groups["setting"].Captures[i].Value;
            }
        }

        return null;
    }

    /// <summary>
    /// Relative sizes start from the style's size, not from an enclosing tag. With a style of 40,
    /// "150%" gives 60, "+5" gives 45, "-5" gives 35 and "24" gives 24.
    /// </summary>
    private float? ReadSize(string value)
    {
        if (!float.TryParse(value.TrimEnd('%'), CultureInfo.InvariantCulture, out var size) || !float.IsFinite(size))
        {
            return null;
        }

        if (value.EndsWith('%'))
        {
            size *= _style.Size / 100;
        }
        else if (value[0] is '+' or '-')
        {
            // The sign is already part of the parsed number, so adding serves both directions. An
            // empty value failed to parse above, so value[0] exists.
            size += _style.Size;
        }

        return Math.Clamp(size, 0, LargestSize);
    }

    private static Rgba? ReadColour(string value)
    {
        var hex = value.ToLowerInvariant() switch
        {
            "black" => "#000000",
            "white" => "#ffffff",
            "grey" or "gray" => "#808080",
            "red" => "#ff0000",
            "orange" => "#ff8000",
            "yellow" => "#ffff00",
            "green" => "#00a000",
            "blue" => "#0000ff",
            "purple" => "#a020f0",
            _ => value,
        };
        return Rgba.TryParse(hex, out var colour) ? colour : null;
    }

    /// <summary>
    /// \G ties the match to the position Read passes in; without it, a later tag would be found and
    /// applied too early. A bare value ends at a blank, a quote or an angle bracket, while a quoted
    /// one may hold blanks.
    /// </summary>
    [GeneratedRegex(
        """\G<(?<tag>/?[a-zA-Z]+)(=("(?<value>[^"<>]*)"|(?<value>[^\s"<>]+)))?"""
            + """(\s+(?<name>[a-zA-Z]+)=("(?<setting>[^"<>]*)"|(?<setting>[^\s"<>]+)))*\s*/?>"""
    )]
    private static partial Regex TagPattern();
}
