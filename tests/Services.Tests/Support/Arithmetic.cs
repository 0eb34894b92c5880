using System.Data;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Marrowvale.Services.Tests.Support;

/// <summary>Works out what a child sees, from the text alone and with nothing of the generator's.</summary>
internal static partial class Arithmetic
{
    private static readonly DataTable Calculator = new();

    /// <summary>Things are counted, a bar of squares is its orange part, and anything else is calculated.</summary>
    public static double Value(string shown)
    {
        if (shown.Contains("\"Shapes\""))
        {
            return Math.Round((double)Regex.Count(shown, "color=#F79A3E") / Regex.Count(shown, "<sprite"), 6);
        }
        var figures = Groups().Replace(shown.Replace("<br>", ""), group => $"{Regex.Count(group.Value, "<sprite")}");
        var formula = figures
            .Replace('−', '-')
            .Replace('×', '*')
            .Replace('÷', '/')
            .Replace(',', '.')
            .Replace(" of ", "*")
            .Replace(" de ", "*");
        lock (Calculator)
        {
            return Math.Round(Convert.ToDouble(Calculator.Compute(formula, null), CultureInfo.InvariantCulture), 6);
        }
    }

    /// <summary>Whether the answer fills the gap, or equals the text when that has no gap.</summary>
    public static bool Fits(string shown, string answer)
    {
        var equation = shown.Contains('?') ? shown.Replace("?", answer) : $"{shown.TrimEnd('=', ' ')} = {answer}";
        var sides = equation.Split(" = ");
        return Value(sides[0]) == Value(sides[1]);
    }

    public static string ShapeIn(string shown) => Regex.Match(shown, "name=\"(\\w+)\"").Groups[1].Value;

    public static int SidesOf(string shown) =>
        ShapeIn(shown) switch
        {
            "triangle" => 3,
            "square" or "rectangle" or "diamond" => 4,
            "pentagon" => 5,
            "hexagon" => 6,
            var other => throw new ArgumentException($"{other} has no sides to count"),
        };

    [GeneratedRegex("(<sprite[^>]*>)+")]
    private static partial Regex Groups();
}
