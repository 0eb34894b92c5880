using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Templates;

/// <summary>Chooses the pictures that stand in an older question's text, and installs downloaded sheets of them.</summary>
public static partial class BrindleSpriteManager
{
    public const string SPRITE_ASSET_PATH = "Brindle/";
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

    private static readonly Dictionary<string, string> _usedSprites = [];
    private static readonly Dictionary<string, List<int>> _usedCategories = [];
    private static readonly Dictionary<string, List<int>> _usedSpritesUnique = [];

    private static InlineSheet[]? _spriteAssets;
    private static Dictionary<string, int>? _categoryCount;

    private static InlineSheet[] Sheets =>
        _spriteAssets ??= Catalog.LoadFolder<InlineSheet>(InlineSheet.Folder + SPRITE_ASSET_PATH);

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
        return _usedSprites.TryGetValue(key, out var chosen)
            ? chosen
            : _usedSprites[key] = category + Draw(1, count, _usedCategories, category).AsText();
    }

    public static void ResetForNextQuestion(bool newQuestion, Question question)
    {
        _usedSpritesUnique.Clear();
        if (newQuestion || question.varVals?.ContainsKey("sameCategories") != true)
        {
            _usedSprites.Clear();
            _usedCategories.Clear();
        }
    }

    /// <summary>Gives each shipped sheet the bundle's picture of the same name, if there is one.</summary>
    public static void DownloadedSpritesheetAssetbundle(BundleRequest request)
    {
        foreach (var name in request.Clips.Select(clip => clip.Name).Concat(request.Pictures.Keys))
        {
            EngineLog.Info("Sprite image downloaded: " + name);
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
        var used = drawn[key] = drawn.GetValueOrDefault(key) ?? [];
        var number = Rng.Range(first, last + 1);
        for (var redraws = 0; redraws < MostRedraws && used.Contains(number) && used.Count <= last - first; redraws++)
        {
            number = Rng.Range(first, last + 1);
        }
        used.Add(number);
        return number;
    }
}
