/*
 * Groups the lines of the screen file by section and gives each value the JSON type that its text
 * suggests. A section named "A B" yields type A and subtype B, and one of a single word yields
 * that word for both.
 */
namespace Marrowvale.Services.Catalogue;

/// <summary>Turns screens.txt into the document of texts, pictures and switches that the learning screens read.</summary>
internal static class ScreenTexts
{
    private const string PicturePrefix = "picture:";
    private const string VoicePrefix = "voice:";

    public static object For(Call call) =>
        TextFile
            .Screens.GroupBy(line => line.Section)
            .Select(section => new
            {
                Type = section.Key.Split(' ')[0],
                SubType = section.Key.Split(' ')[^1],
                Data = section.Select(line => new { line.Key, Value = ValueOf(line.In(call.Language), call) }),
            });

    /// <summary>
    /// The first match wins. Only bare digits become a number, so "12" is sent as 12 but "-12"
    /// stays text, and "picture:boat" becomes the address of boat.png.
    /// </summary>
    private static object ValueOf(string text, Call call) =>
        text switch
        {
            "true" => true,
            "false" => false,
            _ when int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) => number,
            _ when text.StartsWith(PicturePrefix, StringComparison.Ordinal) => Pictures.Address(
                call,
                text[PicturePrefix.Length..]
            ),
            _ when text.StartsWith(VoicePrefix, StringComparison.Ordinal) => Speech.Address(
                call.Root,
                text[VoicePrefix.Length..],
                call.Language
            ),
            _ => call.Localise(text),
        };
}
