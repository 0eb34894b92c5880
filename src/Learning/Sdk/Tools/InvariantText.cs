using System.Globalization;

namespace Marrowvale.Learning.Sdk;

/// <summary>Turns values into text and back in the same way on every family's computer.</summary>
public static class InvariantText
{
    /// <summary>A text as it is, a number in decimal, a boolean as True or False, a table or list as JSON.</summary>
    public static string AsText(this object? value) =>
        value switch
        {
            null => "",
            string text => text,
            IEnumerable => UntypedJson.Write(value),
            _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
        };

    public static int? AsWholeNumber(this object? value) =>
        int.TryParse(value.AsText(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : null;

    public static double? AsNumber(this object? value) =>
        double.TryParse(value.AsText(), NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : null;

    /// <exception cref="FormatException">The value is not a whole number of 32 bits.</exception>
    public static int ToWholeNumber(this object? value) =>
        value.AsWholeNumber() ?? throw new FormatException($"'{value.AsText()}' is not a whole number.");
}
