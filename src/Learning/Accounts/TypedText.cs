using System.Text.RegularExpressions;

namespace Marrowvale.Learning.Accounts;

/// <summary>Checks and tidies what a grown-up types into the account screens.</summary>
internal static class TypedText
{
    /// <summary>Takes linear time, whatever was typed.</summary>
    public static bool Matches(string? text, string pattern) =>
        !string.IsNullOrEmpty(text) && Regex.IsMatch(text, pattern, RegexOptions.NonBacktracking);

    /// <summary>The label of an input field only mirrors it, so there the field itself is tidied.</summary>
    public static void RemoveEmoji(UiLabel label)
    {
        if (label.GetAbove<UiInputField>() is not { } field)
        {
            label.Text = WithoutSurrogates(label.Text);
        }
        else if (field.Text.Any(char.IsSurrogate))
        {
            field.Text = WithoutSurrogates(field.Text);
        }
    }

    private static string WithoutSurrogates(string text) => Regex.Replace(text, @"\p{Cs}", "");
}
