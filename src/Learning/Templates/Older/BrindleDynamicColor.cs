namespace Marrowvale.Learning.Templates;

/// <summary>Reads the colours that the server sends as hexadecimal digits.</summary>
public sealed class BrindleDynamicColor
{
    private static BrindleDynamicColor? _instance;

    public static BrindleDynamicColor GetInstance() => _instance ??= new();

    /// <summary>White when the text is no colour.</summary>
    public Rgba GetColor(string text) => Rgba.TryParse("#" + text, out var colour) ? colour : Rgba.White;
}
