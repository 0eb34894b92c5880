/*
 * Makes Skia shaders for fills and strokes that refer to a definition instead of naming a colour.
 * ReadShader picks the way by the definition's kind: ReadGradient gathers stops and points, while
 * ReadPattern reads the pattern's children as ink and records them as a picture that repeats. Both
 * put the shape's own matrix outermost in the shader's matrix, because the paths to be filled are
 * placed by that same matrix.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Marrowvale.Engine.Art.Svg;

internal sealed partial class SvgReader
{
    /// <summary>The gradient or pattern of a shape whose geometry fills a box in its own coordinates.</summary>
    private SKShader ReadShader(XElement definition, SvgElement shape, SKRect box)
    {
        // The shape's matrix is left out here and joins in the shader's matrix; with both, a
        // pattern's children would be transformed twice.
        var paint = shape.Define(definition, SKMatrix.Identity);
        return paint.Kind switch
        {
            "linearGradient" or "radialGradient" => ReadGradient(paint, shape, box),
            "pattern" => ReadPattern(paint, shape),
            _ => throw new FormatException($"<{paint.Kind}> is not something to paint with."),
        };
    }

    private SKShader ReadGradient(SvgElement gradient, SvgElement shape, SKRect box)
    {
        // Without an href the gradient is its own source, so the fallbacks below need no null
        // checks.
        var source = gradient["href"] is { } other ? gradient.Enter(Resolve(other)) : gradient;
        var stops = (gradient.Xml.HasElements ? gradient : source).Xml.Elements().Select(gradient.Enter).ToList();
        SKColor[] colours = [.. stops.Select(ColourOf)];
        float[] offsets = [.. stops.Select(stop => stop.Number("offset"))];
        // By default the numbers are parts of the box: for one of 100 by 50 at (10, 20), the point
        // (0.5, 0.5) lands on (60, 45). The floor of 1 keeps the matrix invertible for a flat
        // shape such as a level line, whose box has no height.
        var units =
            (gradient["gradientUnits"] ?? source["gradientUnits"]) == "userSpaceOnUse"
                ? SKMatrix.Identity
                : SKMatrix.CreateScaleTranslation(MathF.Max(box.Width, 1), MathF.Max(box.Height, 1), box.Left, box.Top);
        // A point goes through gradientTransform first, then the units, then the shape's matrix.
        var matrix = shape.Matrix.PreConcat(units).PreConcat(SvgSyntax.Transform(gradient["gradientTransform"]));
        var spread = gradient["spreadMethod"] switch
        {
            "repeat" => SKShaderTileMode.Repeat,
            "reflect" => SKShaderTileMode.Mirror,
            _ => SKShaderTileMode.Clamp,
        };
        var centre = Point("cx", "cy", new(0.5f, 0.5f));
        var shader =
            gradient.Kind == "linearGradient"
                ? SKShader.CreateLinearGradient(
                    Point("x1", "y1", default),
                    Point("x2", "y2", new(1, 0)),
                    colours,
                    offsets,
                    spread,
                    matrix
                )
                : SKShader.CreateTwoPointConicalGradient(
                    Point("fx", "fy", centre),
                    0,
                    centre,
                    Number("r", 0.5f),
                    colours,
                    offsets,
                    spread,
                    matrix
                );
        // Skia gives no shader for an empty list of colours.
        return shader ?? throw new FormatException($"The gradient \"{gradient["id"]}\" has no stops.");

        float Number(string name, float otherwise) => gradient.Number(name, source.Number(name, otherwise));

        SKPoint Point(string x, string y, SKPoint otherwise) => new(Number(x, otherwise.X), Number(y, otherwise.Y));

        SKColor ColourOf(SvgElement stop)
        {
            var colour = shape.Colour(stop["stop-color"] ?? "black");
            // The two alphas multiply: a colour with alpha 0.5 and a stop-opacity of 0.5 ends at
            // 0.25.
            return colour.WithAlpha(colour.A * stop.Number("stop-opacity", 1)).ToSkia();
        }
    }

    private SKShader ReadPattern(SvgElement pattern, SvgElement shape)
    {
        if (pattern["patternUnits"] != "userSpaceOnUse")
        {
            throw new FormatException("A pattern needs patternUnits=\"userSpaceOnUse\".");
        }
        // The cell starts at the origin, since x and y come in through the matrix below.
        var cell = SKRect.Create(pattern.Number("width"), pattern.Number("height"));
        using var recorder = new SKPictureRecorder();
        // If a child is painted with this same pattern, the walk comes back to that child while it
        // is still being read, and Read stops it with an error.
        new InkGroup(ReadChildren(pattern)).Paint(recorder.BeginRecording(cell));
        using var picture = recorder.EndRecording();
        var matrix = shape
            .Matrix.PreConcat(SvgSyntax.Transform(pattern["patternTransform"]))
            .PreConcat(SKMatrix.CreateTranslation(pattern.Number("x"), pattern.Number("y")));
        return SKShader.CreatePicture(
            picture,
            SKShaderTileMode.Repeat,
            SKShaderTileMode.Repeat,
            SKFilterMode.Linear,
            matrix,
            cell
        );
    }
}
