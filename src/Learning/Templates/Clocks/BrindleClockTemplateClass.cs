namespace Brindle.MathsTemplate;

/// <summary>A time as the question writes it: whole numbers without leading zeros.</summary>
public sealed record BrindleClockTemplateClass(string hour, string minute)
{
    /// <summary>Null unless both texts are numbers.</summary>
    public (int Hour, int Minute)? Time => Parse(hour) is { } h && Parse(minute) is { } m ? (h, m) : null;

    private static int? Parse(string text) =>
        int.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out var number) ? number : null;
}
