/*
 * Turns SVG drawings into pictures. Load pastes the library's definitions into the drawing and
 * makes its references local, so that no second file is needed; Png draws the result at its own
 * size, cut to whole pixels.
 */
using Marrowvale.Services.Catalogue;
using SkiaSharp;
using Svg.Skia;

namespace Marrowvale.Workbench.Media;

/// <summary>Renders the services' drawings.</summary>
internal static class ServedPictures
{
    /// <summary>Reads a drawing that may use the shared things, as in <c>href="things.svg#apple"</c>.</summary>
    public static SKSvg Load(string drawing)
    {
        var library = Pictures.Drawing(Path.GetFileNameWithoutExtension(Pictures.Library));
        var things = library[
            library.IndexOf("<defs>", StringComparison.Ordinal)..library.LastIndexOf("</svg>", StringComparison.Ordinal)
        ];
        // Just inside the opening svg tag, which must therefore hold the first '>' of the text; an
        // XML declaration in front would put the definitions outside the root.
        var body = drawing.IndexOf('>') + 1;
        return SKSvg.CreateFromSvg(drawing.Insert(body, things).Replace($"{Pictures.Library}#", "#"));
    }

    public static byte[] Png(string name)
    {
        using var svg = Load(Pictures.Drawing(name));
        var picture = svg.Picture!;
        using var surface = SKSurface.Create(
            new SKImageInfo((int)picture.CullRect.Width, (int)picture.CullRect.Height)
        );
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.DrawPicture(picture);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, quality: 100);
        return png.ToArray();
    }
}
