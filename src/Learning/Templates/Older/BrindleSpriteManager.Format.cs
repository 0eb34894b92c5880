/*
 * Turns the words in an older question's text that stand for pictures into sprite tags.
 * FormatQuestionText sends the text through a fixed chain: packages, pictures, blanks, money,
 * icons, comparison signs, a few last words and then the values of the variables. Package and
 * Picture read a slot digit and look it up in the categories, while the later steps search for
 * fixed words. From the blanks on, the steps work through OutsideTags, so the tags made before
 * them stay whole. GetSpriteAssetName and GetSpritePictureName supply the names that go into the
 * tags.
 */
using System.Text.RegularExpressions;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Templates;

// Turning the picture words of a text into sprite tags.
public static partial class BrindleSpriteManager
{
    /// <summary>From this grade on, the comparison signs are no longer drawn as crocodiles.</summary>
    private const int FirstGradeWithSigns = 3;

    private static readonly string[] Blanks =
    [
        EMPTY_SMALL_SPRITE,
        EMPTY_MEDIUM_SPRITE,
        CROSSOUT_SMALL_SPRITE,
        CROSSOUT_MEDIUM_SPRITE,
    ];

    private static readonly string[] Money = [THOUSAND_SPRITE, HUNDRED_SPRITE, TEN_SPRITE, ONE_SPRITE, DECIMAL_SPRITE];

    private static readonly string[] Icons = Words(
        """
        graphBlank graphMid graphOne graphTwo graphThree iconArea iconPerimeter iconEat iconNumber iconCorner
        iconParallel iconAlike iconPattern iconSymmetry iconAnimal iconShape iconRightAngle iconAcuteAngle
        iconObtuseAngle iconTap iconMost iconRounding iconLeast iconNotEqual
        """
    );

    // The clock comes after its hands, whose names begin with its own.
    private static readonly string[] LastWords = Words(
        "TRUE FALSE analogClockHandBig analogClockHandSmall analogClock"
    );

    public static string FormatQuestionText(string text, List<string>? categories, Question question)
    {
        // Packages go first because their pattern takes in whatever character stands beside the
        // word. Run after the other steps, it could swallow the closing bracket of a tag they had
        // made.
        text = PackageWord().Replace(text, word => Package(word, categories, question));
        text = PictureWord().Replace(text, word => Picture(word, categories, question));
        text = Blanks.Aggregate(text, WithOwnTag);
        text = Money.Aggregate(text, (soFar, coin) => ReplaceString(soFar, "money" + coin, TagOf(coin), question));
        text = Icons.Aggregate(text, WithOwnTag);

        var showsSigns = Facade.GetCurrentPlayerGrade() >= FirstGradeWithSigns;
        text = ReplaceOutsideTags(text, "CROCless", showsSigns ? "<" : TagOf("CROCless"));
        text = ReplaceOutsideTags(text, "CROChigher", showsSigns ? ">" : TagOf("CROChigher"));
        text = LastWords.Aggregate(text, WithOwnTag);

        // The variables come last because a letter in front of a picture word is a count until
        // that word is replaced: with X = 3, "XmoneyTEN" has to become three tags, not a 3 and one
        // tag. A letter without a value stays in the text, and a value put in for X is itself
        // searched for Y, Z and W.
        foreach (var letter in (string[])["X", "Y", "Z", "W"])
        {
            if (question.varVals?.GetValueOrDefault(letter) is { } value)
            {
                text = ReplaceOutsideTags(text, letter, value);
            }
        }
        return text;
    }

    /// <summary>Replaces a word, as many times over as the variable W, X, Y or Z just before it says.</summary>
    public static string ReplaceString(string text, string word, string replacement, Question question) =>
        OutsideTags(
            text,
            plain =>
                Regex.Replace(
                    plain,
                    $"([WXYZ]?){Regex.Escape(word)}",
                    found => Repeated(found.Groups[1].Value, replacement, question)
                )
        );

    private static string TagOf(string sprite) =>
        $"<sprite=\"{SPRITE_ASSET_PATH}{GetSpriteAssetName(sprite)}\" name=\"{sprite}\">";

    private static string WithOwnTag(string text, string word) => ReplaceOutsideTags(text, word, TagOf(word));

    private static string ReplaceOutsideTags(string text, string word, string replacement) =>
        OutsideTags(text, plain => plain.Replace(word, replacement));

    /// <summary>A tag holds the very words and letters that are being replaced.</summary>
    private static string OutsideTags(string text, Func<string, string> change) =>
        string.Concat(SpriteTag().Split(text).Select((piece, index) => index % 2 == 0 ? change(piece) : piece));

    /// <summary>
    /// With X = 3 the letter disappears and three copies remain; 0 or a negative value leaves
    /// nothing, and a value that is no whole number gives one copy. Without a value the letter is
    /// kept in front of a single copy.
    /// </summary>
    private static string Repeated(string letter, string replacement, Question question) =>
        question.varVals?.GetValueOrDefault(letter) is { } count
            ? string.Concat(Enumerable.Repeat(replacement, Math.Max(0, count.AsWholeNumber() ?? 1)))
            : letter + replacement;

    /// <summary>One picture of so many things.</summary>
    private static string Package(Match word, List<string>? categories, Question question)
    {
        var before = word.Groups["count"].Value;
        var slot = word.Groups["slot"].Value;
        if (slot == "")
        {
            return before + TagOf(EMPTY_SMALL_SPRITE);
        }
        if (
            before == ""
            || slot.AsWholeNumber() is not { } index
            || categories?.ElementAtOrDefault(index) is not { } entry
        )
        {
            return TagOf(EMPTY_SMALL_SPRITE);
        }
        // A variable with this name wins, then the digits themselves, then 0. So "12PACKAGE0" with
        // "diceLarge*" as first category asks for the picture "diceLarge12", and "XPACKAGE0" with
        // X = 5 for "diceLarge5".
        var count = question.varVals?.GetValueOrDefault(before).AsWholeNumber() ?? before.AsWholeNumber() ?? 0;
        return TagOf(GetSpritePackageName(entry.TrimEnd('*', '+'), count));
    }

    /// <summary>So many pictures of one thing.</summary>
    private static string Picture(Match word, List<string>? categories, Question question)
    {
        var letter = word.Groups["count"].Value;
        if (word.Groups["word"].Index == 0 || word.Groups["end"].Success)
        {
            return letter + TagOf(EMPTY_SMALL_SPRITE);
        }
        var slot = word.Groups["slot"].Value.AsWholeNumber();
        return Repeated(letter, TagOf(slot is { } index ? PictureIn(index, categories) : EMPTY_SMALL_SPRITE), question);
    }

    private static string PictureIn(int slot, List<string>? categories)
    {
        if (categories?.ElementAtOrDefault(slot) is { } entry)
        {
            return GetSpritePictureName(entry.TrimEnd('*', '+'), slot, entry.EndsWith('+'), entry.EndsWith('*'));
        }
        EngineLog.Error($"category: {categories is not null}");
        return EMPTY_SMALL_SPRITE;
    }

    [GeneratedRegex("(?<count>[0-9]{2}|.)?PACKAGE(?<slot>.)?", RegexOptions.Singleline)]
    private static partial Regex PackageWord();

    [GeneratedRegex(@"(?<count>[WXYZ])?(?<word>PICTURE)(?:(?<slot>[0-9])|(?<end>\z))?")]
    private static partial Regex PictureWord();

    [GeneratedRegex("(<sprite[^>]*>)")]
    private static partial Regex SpriteTag();
}
