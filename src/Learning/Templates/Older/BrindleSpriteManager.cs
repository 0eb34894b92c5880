/*
 * Picks pictures for an older question, writes them into its text as sprite tags and puts
 * downloaded textures on the shipped sheets. FormatQuestionText replaces the picture words step by
 * step; PictureIn hands a category and slot to GetSpritePictureName, and TagOf finds the sheet
 * that holds the chosen name. The choices live in static dictionaries, so texts formatted one
 * after another share them until ResetForNextQuestion clears them. The sheets and the count of
 * pictures in each category are loaded at first use and then kept.
 */
using System.Text.RegularExpressions;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Templates;

/// <summary>Chooses the pictures that stand in an older question's text, and installs downloaded sheets of them.</summary>
public static partial class BrindleSpriteManager
{
    public const string SPRITE_ASSET_PATH = "Brindle/";
    /// <summary>
    /// This names a sheet, used when no sheet holds the wanted picture, whereas the constants below
    /// name pictures within a sheet.
    /// </summary>
    public const string DEFAULT_SPRITE_ASSET = "EMPTYsmall";
    public const string EMPTY_SMALL_SPRITE = "BLANKsmall";
    public const string EMPTY_MEDIUM_SPRITE = "BLANKmedium";
    public const string CROSSOUT_SMALL_SPRITE = "CROSSOUTsmall";
    public const string CROSSOUT_MEDIUM_SPRITE = "CROSSOUTmedium";
    public const string THOUSAND_SPRITE = "THOUSAND";
    public const string HUNDRED_SPRITE = "HUNDRED";
    public const string TEN_SPRITE = "TEN";
    public const string ONE_SPRITE = "ONE";
    public const string DECIMAL_SPRITE = "DECIMAL";

    private const int MostRedraws = 24;

    /// <summary>From this grade on, the comparison signs are no longer drawn as crocodiles.</summary>
    private const int FirstGradeWithSigns = 3;

    /// <summary>A category's pictures are named after it and numbered from 1.</summary>
    private static readonly string[] Categories = Words(
        """
        icecreamMedium triangleMedium squareMedium circleMedium hexagonMedium rectangleMedium pentagonMedium
        rhombusMedium heptagonMedium octagonMedium ovalMedium quadrilateralMedium fruitMedium cakeMedium candyMedium
        handLarge diceLarge bagLarge basketOne basketTwo basketThree lineSmall heartMedium triangleRightAngledMedium
        triangleIsoscelesMedium triangleAngularMedium symmetryMedium nonSymmetryMedium circleOneMedium cicrleTwoMedium
        circleThreeMedium circleFourMedium circleFiveMedium circleSixMedium circleSevenMedium circleEightMedium
        """
    );
    /// <summary>
    /// Keyed by category and slot, such as "cakeMedium0", and holds the full picture name, so the
    /// same slot shows the same picture again.
    /// </summary>
    private static readonly Dictionary<string, string> _usedSprites = [];
    /// <summary>
    /// Keyed by category alone, so that slots sharing a category draw from one record and avoid
    /// each other's numbers.
    /// </summary>
    private static readonly Dictionary<string, List<int>> _usedCategories = [];
    /// <summary>
    /// Keyed by category and slot, so unique draws avoid repeats within one slot but not between
    /// two slots of the same category.
    /// </summary>
    private static readonly Dictionary<string, List<int>> _usedSpritesUnique = [];
    private static InlineSheet[]? _spriteAssets;
    private static Dictionary<string, int>? _categoryCount;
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

    private static InlineSheet[] Sheets =>
        _spriteAssets ??= Catalog.LoadFolder<InlineSheet>(InlineSheet.Folder + SPRITE_ASSET_PATH);

    /// <summary>
    /// The count doubles as the highest picture number in Draw, so a category's numbering must have
    /// no gaps: with pictures 1, 2 and 4 the count is 3, and 4 would never be drawn. Names are
    /// compared by exact case.
    /// </summary>
    private static Dictionary<string, int> CategoryCount =>
        _categoryCount ??= Categories.ToDictionary(
            category => category,
            category =>
                Sheets.Sum(sheet => sheet.Names.Count(name => name.StartsWith(category, StringComparison.Ordinal)))
        );

    public static string GetSpriteAssetName(string spriteName) =>
        Array.Find(Sheets, sheet => sheet.IndexOf(spriteName) >= 0)?.Name ?? DEFAULT_SPRITE_ASSET;

    public static string GetSpritePackageName(string category, int count) => category + count.AsText();

    /// <param name="category">What kind of picture.</param>
    /// <param name="slot">Within a question a slot keeps its picture, and other slots get other ones.</param>
    /// <param name="useStandard">Always the category's first picture.</param>
    /// <param name="useUnique">A different picture at each call, and never the first.</param>
    public static string GetSpritePictureName(string category, int slot, bool useStandard, bool useUnique)
    {
        // The standard picture wins over the unique one. It is neither looked up in CategoryCount
        // nor recorded as used, so another slot may still draw number 1.
        if (useStandard)
        {
            return category + "1";
        }
        if (!CategoryCount.TryGetValue(category, out var count))
        {
            return EMPTY_SMALL_SPRITE;
        }
        var key = category + slot.AsText();
        if (useUnique)
        {
            return category + Draw(2, count, _usedSpritesUnique, key).AsText();
        }
        // Only the first call for a slot draws; later calls return the stored name, which keeps a
        // slot's picture the same throughout the texts of a question.
        return _usedSprites.TryGetValue(key, out var chosen)
            ? chosen
            : _usedSprites[key] = category + Draw(1, count, _usedCategories, category).AsText();
    }

    public static void ResetForNextQuestion(bool newQuestion, Question question)
    {
        _usedSpritesUnique.Clear();
        // The choices survive only when the question is not new and its variables contain
        // "sameCategories". The presence of the key decides, whatever its value.
        if (newQuestion || question.varVals?.ContainsKey("sameCategories") != true)
        {
            _usedSprites.Clear();
            _usedCategories.Clear();
        }
    }

    /// <summary>Gives each shipped sheet the bundle's picture of the same name, if there is one.</summary>
    public static void DownloadedSpritesheetAssetbundle(BundleRequest request)
    {
        // A name found among both clips and pictures goes through twice. One found only among the
        // clips is logged and then skipped, since there is no file to decode.
        foreach (var name in request.Clips.Select(clip => clip.Name).Concat(request.Pictures.Keys))
        {
            EngineLog.Info("Sprite image downloaded: " + name);
            // The sheet is changed only after the file has been decoded, so a picture that cannot
            // be read leaves the shipped texture in place.
            if (
                request.Pictures.TryGetValue(name, out var file)
                && InlineSheet.Named(SPRITE_ASSET_PATH + name) is { } sheet
                && PixelTexture.Decode(file) is { } texture
            )
            {
                sheet.Texture = texture;
                // The catalog lets go of what nobody holds, and would build the sheet again without the texture.
                _ = Sheets;
            }
        }
    }

    private static string[] Words(string list) => list.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    private static int Draw(int first, int last, Dictionary<string, List<int>> drawn, string key)
    {
        // The list is stored back under its key at once, so the number added below is remembered
        // for the next draw.
        var used = drawn[key] = drawn.GetValueOrDefault(key) ?? [];
        var number = Rng.Range(first, last + 1);
        // Redrawing stops once as many draws are recorded as there are numbers, because a repeat
        // is then unavoidable: for 1 to 3, the fourth draw is taken as it comes. The limit on
        // redraws also ends an unlucky run, in which case a repeat is accepted and recorded.
        for (var redraws = 0; redraws < MostRedraws && used.Contains(number) && used.Count <= last - first; redraws++)
        {
            number = Rng.Range(first, last + 1);
        }
        used.Add(number);
        return number;
    }

    // Turning the picture words of a text into sprite tags.

    public static string FormatQuestionText(string text, List<string>? categories, Question question)
    {
        // Each match is handled by itself, so two PACKAGE words may name different categories and
        // counts.
        text = PackageWord().Replace(text, word => Package(word, categories, question));
        text = PictureWord().Replace(text, word => Picture(word, categories, question));
        text = Blanks.Aggregate(text, WithOwnTag);
        text = Money.Aggregate(text, (soFar, coin) => ReplaceString(soFar, "money" + coin, TagOf(coin), question));
        text = Icons.Aggregate(text, WithOwnTag);

        // A player in grade 3 sees the plain sign, and one in grade 2 still gets the crocodile
        // tag.
        var showsSigns = Facade.GetCurrentPlayerGrade() >= FirstGradeWithSigns;
        text = ReplaceOutsideTags(text, "CROCless", showsSigns ? "<" : TagOf("CROCless"));
        text = ReplaceOutsideTags(text, "CROChigher", showsSigns ? ">" : TagOf("CROChigher"));
        text = LastWords.Aggregate(text, WithOwnTag);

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

    private static string Repeated(string letter, string replacement, Question question) =>
        question.varVals?.GetValueOrDefault(letter) is { } count
            ? string.Concat(Enumerable.Repeat(replacement, Math.Max(0, count.AsWholeNumber() ?? 1)))
            : letter + replacement;

    /// <summary>One picture of so many things.</summary>
    private static string Package(Match word, List<string>? categories, Question question)
    {
        var before = word.Groups["count"].Value;
        var slot = word.Groups["slot"].Value;
        // Nothing follows the word, so it ends the text. The character before it is put back,
        // because the match has taken it out.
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
        var count = question.varVals?.GetValueOrDefault(before).AsWholeNumber() ?? before.AsWholeNumber() ?? 0;
        return TagOf(GetSpritePackageName(entry.TrimEnd('*', '+'), count));
    }

    /// <summary>So many pictures of one thing.</summary>
    private static string Picture(Match word, List<string>? categories, Question question)
    {
        var letter = word.Groups["count"].Value;
        // The position is that of the word, not of its letter, so "XPICTURE0" at the start of a
        // text still goes on to the lookup. At the end of a text the letter is kept, and
        // FormatQuestionText later puts in its value.
        if (word.Groups["word"].Index == 0 || word.Groups["end"].Success)
        {
            return letter + TagOf(EMPTY_SMALL_SPRITE);
        }
        var slot = word.Groups["slot"].Value.AsWholeNumber();
        // The picture is chosen once and the finished tag is then copied, so all copies show the
        // same picture, even for a category marked as unique.
        return Repeated(letter, TagOf(slot is { } index ? PictureIn(index, categories) : EMPTY_SMALL_SPRITE), question);
    }

    private static string PictureIn(int slot, List<string>? categories)
    {
        if (categories?.ElementAtOrDefault(slot) is { } entry)
        {
            // The last character of the entry is the switch: "cakeMedium+" asks for the standard
            // picture and "cakeMedium*" for a unique one. The marks are trimmed because
            // CategoryCount knows the bare name.
            return GetSpritePictureName(entry.TrimEnd('*', '+'), slot, entry.EndsWith('+'), entry.EndsWith('*'));
        }
        // True in the log means that the list was there but had no entry for the slot; False means
        // that there was no list.
        EngineLog.Error($"category: {categories is not null}");
        return EMPTY_SMALL_SPRITE;
    }

    [GeneratedRegex("(?<count>[0-9]{2}|.)?PACKAGE(?<slot>.)?", RegexOptions.Singleline)]
    private static partial Regex PackageWord();

    /// <summary>
    /// A slot is a single digit, so "PICTURE12" means slot 1 followed by a 2 that stays in the
    /// text.
    /// </summary>
    [GeneratedRegex(@"(?<count>[WXYZ])?(?<word>PICTURE)(?:(?<slot>[0-9])|(?<end>\z))?")]
    private static partial Regex PictureWord();

    /// <summary>
    /// The brackets around the whole pattern make Split return the tags as well, at the odd
    /// positions. A text that opens with a tag gives an empty first piece, so plain text keeps the
    /// even positions that OutsideTags changes.
    /// </summary>
    [GeneratedRegex("(<sprite[^>]*>)")]
    private static partial Regex SpriteTag();
}
