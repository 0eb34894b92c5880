/*
 * Builds Skia paths from SVG elements. PathOf chooses between path data, lettering and the simple
 * shapes, and makes a new path at each call, which matters because SvgReader transforms the result
 * in place. StrokeOf turns the outline of such a path into an area that can be filled, and needs
 * the path before it is placed, since widths and dashes are in the element's coordinates. The
 * typeface is the only state, made for the first text and shared by later ones.
 */
using SkiaSharp;

namespace Marrowvale.Engine.Art.Svg;

/// <summary>The geometry of SVG's shapes and of their strokes, in the element's own coordinates.</summary>
internal static class SvgShapes
{
    // Strokes are turned into areas once, finely enough for the greatest magnification.
    private const float StrokePrecision = 8;

    [ProcessWide]
    private static SKTypeface? _lettering;

    public static SKPath PathOf(SvgElement element)
    {
        var path = element.Kind switch
        {
            "path" => SKPath.ParseSvgPathData(element["d"] ?? "")
                ?? throw new FormatException("The path's data is faulty."),
            "text" => Lettering(element),
            _ => Primitive(element),
        };
        // Clipping and simplifying go by this rule later, so it decides which inner contours are
        // holes.
        path.FillType = element.Inherited("fill-rule") == "evenodd" ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
        return path;
    }

    /// <summary>The point that a named element turns around, unless it says otherwise.</summary>
    public static SKPoint NaturalPivot(SvgElement element) =>
        element.Kind switch
        {
            "circle" or "ellipse" => new(element.Number("cx"), element.Number("cy")),
            "rect" when BoxOf(element) is var box => new(box.MidX, box.MidY),
            _ => SKPoint.Empty,
        };

    public static SKPath? StrokeOf(SKPath path, SvgElement element)
    {
        // Skia wants an even number of dashes. Doubling keeps the pattern and evens out an odd
        // list: 5 3 1 becomes 5 3 1 5 3 1. The text "none" holds no numbers, so its sum is 0 and
        // the line stays solid.
        var dashes = SvgSyntax.Numbers(element.Inherited("stroke-dasharray"));
        using var dashing =
            dashes.Sum() > 0
                ? SKPathEffect.CreateDash([.. dashes, .. dashes], element.InheritedNumber("stroke-dashoffset", 0))
                : null;
        // Caps and joins are matched to Skia's names regardless of case; a missing or unknown one
        // becomes butt or miter, the enums' defaults.
        using var pen = new SKPaint
        {
            IsStroke = true,
            PathEffect = dashing,
            StrokeWidth = element.InheritedNumber("stroke-width", 1),
            StrokeMiter = element.InheritedNumber("stroke-miterlimit", 4),
            StrokeCap = Enum.TryParse(element.Inherited("stroke-linecap"), true, out SKStrokeCap cap) ? cap : default,
            StrokeJoin = Enum.TryParse(element.Inherited("stroke-linejoin"), true, out SKStrokeJoin join)
                ? join
                : default,
        };
        // Skia takes a width of 0 for a hairline, where SVG draws nothing.
        return pen.StrokeWidth > 0 ? pen.GetFillPath(path, StrokePrecision) : null;
    }

    private static SKRect BoxOf(SvgElement rect) =>
        SKRect.Create(rect.Number("x"), rect.Number("y"), rect.Number("width"), rect.Number("height"));

    private static SKPath Primitive(SvgElement element)
    {
        using var path = new SKPathBuilder();
        // Each radius stands in for the other where that is missing, so an rx of 4 alone gives 4
        // by 4.
        var rx = element.Number("rx", element.Number("ry"));
        var ry = element.Number("ry", element.Number("rx"));
        // For a circle or an ellipse this is the centre; the other cases do not use it.
        var centre = NaturalPivot(element);
        switch (element.Kind)
        {
            case "rect":
                var box = BoxOf(element);
                // Radii stop at half a side: 30 on a width of 40 becomes 20.
                path.AddRoundRect(box, MathF.Min(rx, box.Width / 2), MathF.Min(ry, box.Height / 2));
                break;
            case "circle":
                path.AddCircle(centre.X, centre.Y, element.Number("r"));
                break;
            case "ellipse":
                path.AddOval(new(centre.X - rx, centre.Y - ry, centre.X + rx, centre.Y + ry));
                break;
            case "line":
                path.MoveTo(element.Number("x1"), element.Number("y1"));
                path.LineTo(element.Number("x2"), element.Number("y2"));
                break;
            case "polygon" or "polyline":
                // A lone last number serves as both x and y, as pair[^1] is then pair[0].
                var points = SvgSyntax
                    .Numbers(element["points"])
                    .Chunk(2)
                    .Select(pair => new SKPoint(pair[0], pair[^1]));
                path.AddPoly(points.ToArray(), close: element.Kind == "polygon");
                break;
            default:
                // An unknown element stops the reading rather than going missing from the picture
                // unnoticed.
                throw new FormatException($"<{element.Kind}> is not supported.");
        }
        return path.Detach();
    }

    private static SKPath Lettering(SvgElement element)
    {
        _lettering ??= SKTypeface.FromFamilyName("Andika", SKFontStyle.Bold);
        using var font = new SKFont(_lettering, element.InheritedNumber("font-size", 16));
        // Value joins the text of nested elements too. Trimming keeps the sheet's line breaks out
        // of the measured width.
        var text = element.Xml.Value.Trim();
        // Letters run rightwards from their starting point, so the anchor moves that: a text 40
        // wide with its middle at 100 starts at 80.
        var shift = element.Inherited("text-anchor") switch
        {
            "middle" => font.MeasureText(text) / 2,
            "end" => font.MeasureText(text),
            _ => 0,
        };
        return font.GetTextPath(text, new SKPoint(element.Number("x") - shift, element.Number("y")));
    }
}
