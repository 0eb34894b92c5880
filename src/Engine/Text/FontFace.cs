/*
 * Finds the face that draws a character and keeps it in static caches. For answers from
 * ByCharacter; on a miss, Choose tries family names in order through Open, which has a cache of
 * its own, and asks the system last. A face pairs a Skia typeface for drawing with a HarfBuzz font
 * that reads the same tables through ReadTable.
 */
using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Marrowvale.Engine.Text;

/// <summary>One font file, opened once for both shaping and drawing.</summary>
[ProcessWide]
internal sealed class FontFace
{
    /// <summary>Shaping works in this many steps to the em, so that its result serves every size.</summary>
    public const int StepsPerEm = 2048;

    private static readonly string[] PreferredFallbacks = ["Noto Sans Arabic", "Noto Sans", "DejaVu Sans", "Segoe UI"];
    /// <summary>
    /// A null records a family that was not found, so that the font manager is not asked for it
    /// again.
    /// </summary>
    private static readonly Dictionary<(string Family, bool Bold), FontFace?> ByFamily = [];
    private static readonly Dictionary<(string Family, bool Bold, int CodePoint), FontFace> ByCharacter = [];

    private FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        using var face = new Face((_, tag) => ReadTable(typeface, tag)) { UnitsPerEm = typeface.UnitsPerEm };
        Shaper = new HarfBuzzSharp.Font(face);
        // In a font of 1000 units per em, an advance of 500 units comes out as 500 * 2048 / 1000 =
        // 1024 steps, half an em.
        Shaper.SetScale(StepsPerEm, StepsPerEm);
        Shaper.SetFunctionsOpenType();
    }

    public SKTypeface Typeface { get; }

    public HarfBuzzSharp.Font Shaper { get; }

    public bool Has(int codePoint) => Shaper.TryGetGlyph(codePoint, out _);

    /// <summary>The face that draws a character: the family's own if it can, else the best the system has.</summary>
    public static FontFace For(string family, bool bold, int codePoint)
    {
        if (!ByCharacter.TryGetValue((family, bold, codePoint), out var face))
        {
            face = Choose(family, bold, codePoint);
            ByCharacter[(family, bold, codePoint)] = face;
        }

        return face;
    }

    private static FontFace Choose(string family, bool bold, int codePoint)
    {
        foreach (var name in PreferredFallbacks.Prepend(Font.DefaultFamily).Prepend(family))
        {
            if (Open(name, bold) is { } face && face.Has(codePoint))
            {
                return face;
            }
        }

        var system = SKFontManager.Default.MatchCharacter(codePoint) ?? SKTypeface.Default;
        // The system's match is taken without asking Has. If Open cannot find its family by name,
        // the typeface itself replaces the null that Open has just stored.
        return Open(system.FamilyName, bold) ?? (ByFamily[(system.FamilyName, bold)] = new FontFace(system));
    }

    private static FontFace? Open(string family, bool bold)
    {
        if (!ByFamily.TryGetValue((family, bold), out var face))
        {
            var typeface = SKFontManager.Default.MatchFamily(family, bold ? SKFontStyle.Bold : SKFontStyle.Normal);
            // The match can be a substitute from another family, so the name must be exactly the
            // one asked for.
            face = typeface?.FamilyName == family ? new FontFace(typeface) : null;
            ByFamily[(family, bold)] = face;
        }

        return face;
    }

    private static Blob? ReadTable(SKTypeface typeface, Tag tag)
    {
        var size = typeface.GetTableSize(tag);
        if (size == 0)
        {
            return null;
        }

        // HarfBuzz reads this memory after the method returns, so it is freed only when the blob
        // is released.
        var data = Marshal.AllocHGlobal(size);
        typeface.TryGetTableData(tag, 0, size, data);
        return new Blob(data, size, MemoryMode.ReadOnly, () => Marshal.FreeHGlobal(data));
    }
}
