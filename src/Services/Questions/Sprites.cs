namespace Marrowvale.Services.Questions;

/// <summary>The pictures that questions show, as inline tags naming a sprite of the game's two sheets.</summary>
public static class Sprites
{
    public const string ThingSheet = "Things";
    public const string ShapeSheet = "Shapes";

    internal const string Orange = "#F79A3E";
    internal const string Blue = "#4A9CC4";

    private const int PerLine = 5;

    /// <summary>Drawn in full colour, to be counted.</summary>
    public static readonly IReadOnlyList<string> Things =
    [
        "apple",
        "pear",
        "carrot",
        "fish",
        "cat",
        "flower",
        "leaf",
        "star",
        "boat",
        "gift",
        "egg",
        "key",
    ];

    /// <summary>Drawn in white, to be tinted.</summary>
    public static readonly IReadOnlyList<string> Shapes =
    [
        "circle",
        "square",
        "triangle",
        "heart",
        "star",
        "rectangle",
        "oval",
        "diamond",
        "pentagon",
        "hexagon",
        "crayon",
    ];

    internal static readonly string[] Colours = ["#EA5A4F", Orange, "#6CBF59", Blue, "#8F7BD1", "#45B8B5"];

    internal static bool AreIn(string text) => text.Contains("<sprite", StringComparison.Ordinal);

    internal static int CountIn(string text) => text.Split("<sprite").Length - 1;

    internal static string Thing(string name) => $"<sprite=\"{ThingSheet}\" name=\"{name}\">";

    internal static string Shape(string name) => $"<sprite=\"{ShapeSheet}\" name=\"{name}\">";

    internal static string Shape(string name, string colour) =>
        $"<sprite=\"{ShapeSheet}\" name=\"{name}\" color={colour}>";

    internal static string Faded(string things) => things.Replace("\">", "\" color=#FFFFFF50>");

    /// <summary>Up to three stand in a line, up to six in two even lines, more in lines of five like fingers.</summary>
    internal static string Group(string thing, int count)
    {
        var perLine = count switch
        {
            <= 3 => 3,
            4 => 2,
            <= 6 => 3,
            _ => PerLine,
        };
        return string.Join(
            "<br>",
            Enumerable.Repeat(Thing(thing), count).Chunk(perLine).Select(line => string.Concat(line))
        );
    }

    internal static string Line(string thing, int count) => string.Concat(Enumerable.Repeat(Thing(thing), count));
}
