using System.Collections.Concurrent;
using SkiaSharp;
using Svg.Skia;

namespace Marrowvale.Services.Catalogue;

/// <summary>The drawings of Assets/Pictures as PNG, each rendered when it is first asked for.</summary>
public static class Pictures
{
    /// <summary>Holds the things that the other drawings, the films and the tracing page share.</summary>
    internal const string Library = "things.svg";

    private static readonly ConcurrentDictionary<string, Lazy<byte[]>> Rendered = new();

    public static IEnumerable<string> Names =>
        Assets.EndingIn(".svg").Where(file => file != Library).Select(file => Path.ChangeExtension(file, null));

    public static byte[] Png(string name) =>
        Rendered.GetOrAdd(name, _ => new Lazy<byte[]>(() => Render(Drawing(name)))).Value;

    public static string Drawing(string name) => Assets.Text($"{name}.svg");

    /// <summary>Reads a drawing that may use the shared things, as in <c>href="things.svg#apple"</c>.</summary>
    public static SKSvg Load(string drawing)
    {
        var library = Assets.Text(Library);
        var things = library[
            library.IndexOf("<defs>", StringComparison.Ordinal)..library.LastIndexOf("</svg>", StringComparison.Ordinal)
        ];
        var body = drawing.IndexOf('>') + 1;
        return SKSvg.CreateFromSvg(drawing.Insert(body, things).Replace($"{Library}#", "#"));
    }

    internal static string Address(Call call, string name) => $"{call.Root}/media/{name}.png";

    private static byte[] Render(string drawing)
    {
        using var svg = Load(drawing);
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
