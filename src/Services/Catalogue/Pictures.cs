namespace Marrowvale.Services.Catalogue;

/// <summary>The drawings of Assets/Pictures, and the PNG files that the workbench has made of them.</summary>
public static class Pictures
{
    /// <summary>Holds the things that the other drawings, the films and the tracing page share.</summary>
    public const string Library = "things.svg";

    public static IEnumerable<string> Names =>
        Assets.EndingIn(".svg").Where(file => file != Library).Select(file => Path.ChangeExtension(file, null));

    public static byte[] Png(string name) => Assets.Bytes($"{name}.png");

    public static string Drawing(string name) => Assets.Text($"{name}.svg");

    internal static string Address(Call call, string name) => $"{call.Root}/media/{name}.png";
}
