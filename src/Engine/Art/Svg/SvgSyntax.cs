/*
 * Parses attribute texts and style sheets into numbers, colours, matrices and pairs of text.
 * Numbers is the common base: Colour and Step use list patterns to tell their forms apart by how
 * many numbers it finds. A faulty number, colour or transform throws a FormatException, to which
 * SvgReader adds the sheet and the line. Nothing here keeps state, so calls need no order.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Marrowvale.Engine.Art.Svg;

/// <summary>The small languages inside SVG attributes: numbers, colours, transforms and references.</summary>
internal static partial class SvgSyntax
{
    /// <summary>
    /// Finds colours inside a longer text. The word boundary rejects a run of more than eight
    /// digits instead of cutting it short.
    /// </summary>
    [GeneratedRegex(@"#[0-9a-fA-F]{3,8}\b")]
    public static partial Regex HexColour();

    /// <summary>A number; a percentage is a part of 1.</summary>
    public static float Number(string text)
    {
        // TrimEnd takes a set of characters, not a suffix, so "12px" gives 12 and "50%" gives 0.5,
        // while "2em" throws.
        var digits = text.AsSpan().Trim().TrimEnd("px%");
        return float.TryParse(digits, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number / (text.Contains('%') ? 100 : 1)
            : throw new FormatException($"\"{text}\" is not a number.");
    }

    /// <summary>
    /// Whatever lies between the numbers is passed over, so null and "none" give an empty array;
    /// callers go by the count.
    /// </summary>
    public static float[] Numbers(string? text) =>
        [.. NumberPattern().Matches(text ?? "").Select(n => Number(n.Value))];

    public static Rgba Colour(string text)
    {
        if (text.StartsWith('#'))
        {
            return Rgba.Hex(text);
        }
        // Channels run to 255 but alpha to 1. The slice holds what follows blue: rgb(255, 0, 0)
        // leaves it empty and gets alpha 1, while rgba(255, 0, 0, 0.5) gets 0.5.
        if (text.StartsWith("rgb", StringComparison.Ordinal) && Numbers(text) is [var r, var g, var b, .. var alpha])
        {
            return new(r / 255, g / 255, b / 255, alpha is [var a] ? a : 1);
        }
        // FromName does not fail on an unknown name, hence the check. "none" throws here, so
        // ReadShape sorts it out beforehand.
        return System.Drawing.Color.FromName(text) is { IsKnownColor: true } named
            ? Rgba.FromBytes(named.R, named.G, named.B, named.A)
            : throw new FormatException($"\"{text}\" is not a colour.");
    }

    /// <summary>The id in "url(#id)", or null if the text is something else.</summary>
    public static string? Reference(string? text) =>
        text?.StartsWith("url(", StringComparison.Ordinal) == true ? text[4..].Trim(' ', ')', '\'', '"', '#') : null;

    /// <summary>
    /// The last step in the text acts on a point first: "translate(10) scale(2)" takes an x of 3 to
    /// 6 and then to 16.
    /// </summary>
    public static SKMatrix Transform(string? text) =>
        text is null
            ? SKMatrix.Identity
            : TransformPattern().Matches(text).Aggregate(SKMatrix.Identity, (all, step) => all.PreConcat(Step(step)));

    /// <summary>The "name: value" pairs of a style.</summary>
    public static IEnumerable<(string Name, string Value)> Declarations(string? style) =>
        (style ?? "")
            .Split(';')
            .Select(pair => pair.Split(':', 2, StringSplitOptions.TrimEntries))
            .Where(pair => pair.Length == 2)
            .Select(pair => (pair[0], pair[1]));

    /// <summary>The rules of a style sheet, one for each selector.</summary>
    public static IEnumerable<(string Selector, string Style)> Rules(string sheet) =>
        from rule in RulePattern().Matches(sheet)
        from selector in rule.Groups[1].Value.Split(',', StringSplitOptions.TrimEntries)
        select (selector, rule.Groups[2].Value);

    /// <summary>
    /// Name and count of numbers must both fit, so rotate with two numbers throws. SVG lists a
    /// matrix by columns and SKMatrix takes rows, hence the order a, c, e, b, d, f.
    /// </summary>
    private static SKMatrix Step(Match step) =>
        (step.Groups[1].Value, Numbers(step.Groups[2].Value)) switch
        {
            ("translate", [var x]) => SKMatrix.CreateTranslation(x, 0),
            ("translate", [var x, var y]) => SKMatrix.CreateTranslation(x, y),
            ("scale", [var both]) => SKMatrix.CreateScale(both, both),
            ("scale", [var x, var y]) => SKMatrix.CreateScale(x, y),
            ("rotate", [var angle]) => SKMatrix.CreateRotationDegrees(angle),
            ("rotate", [var angle, var x, var y]) => SKMatrix.CreateRotationDegrees(angle, x, y),
            ("skewX", [var angle]) => SKMatrix.CreateSkew(MathF.Tan(angle * Maths.Deg2Rad), 0),
            ("skewY", [var angle]) => SKMatrix.CreateSkew(0, MathF.Tan(angle * Maths.Deg2Rad)),
            ("matrix", [var a, var b, var c, var d, var e, var f]) => new SKMatrix(a, c, e, b, d, f, 0, 0, 1),
            _ => throw new FormatException($"\"{step}\" is not a transform."),
        };

    /// <summary>
    /// A sign or a second point starts a new number: "10-5" gives 10 and -5, "1.5.5" gives 1.5 and
    /// 0.5.
    /// </summary>
    [GeneratedRegex(@"[-+]?(\d+\.?\d*|\.\d+)([eE][-+]?\d+)?")]
    private static partial Regex NumberPattern();

    // The last part finds whatever is no step, such as one without its closing bracket.
    [GeneratedRegex(@"(\w+)\s*\(([^)]*)\)|[^\s,]+")]
    private static partial Regex TransformPattern();

    /// <summary>
    /// Matches flat rules, without nesting. In ".a, .b { fill: red }" the first group holds both
    /// selectors, which Rules splits at the comma, and the second holds the style.
    /// </summary>
    [GeneratedRegex(@"([^{}]+)\{([^}]*)\}")]
    private static partial Regex RulePattern();
}
