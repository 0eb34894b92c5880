namespace Marrowvale.Engine.Text;

/// <summary>One UTF-16 unit of shown text, or one inline picture, on its way from markup to a place in the box.</summary>
internal struct TextCell
{
    public const char PictureMark = '\uFFFC';

    public char Character;
    public bool Bold;
    public float Size;
    public Rgba? Colour;
    public string? Link;
    public InlinePicture? Picture;

    /// <summary>Odd levels run right to left; higher ones are embedded in lower ones.</summary>
    public byte Level;
    public FontFace? Face;
    public int FirstGlyph;
    public int GlyphCount;

    /// <summary>Width in ems. Of several units drawn as one shape, the first carries it all.</summary>
    public float Advance;

    /// <summary>Where the cell's left edge meets the baseline.</summary>
    public Vec2 Origin;
    public int Line;

    public readonly bool IsRightToLeft => Level % 2 == 1;
}

/// <summary>A shape of a font and its offset, in ems, from the origin of its cell.</summary>
internal readonly record struct Glyph(ushort Id, float X, float Y);

/// <summary>A picture in running text, with the colour its tag asked for.</summary>
internal sealed record InlinePicture(InlineSheet Sheet, int Index, Rgba? Colour, bool TakesTextColour);
