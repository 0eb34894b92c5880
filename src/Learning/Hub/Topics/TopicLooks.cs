/*
 * Finds a maths topic's localisation key and picture in one fixed table. LabelKey and Picture
 * start from the English name, which RowOf normalises before its search, while PictureOfLabel
 * starts from a label in the player's language and compares it with each localised key. Sprites
 * are loaded through Load, which puts the mystery picture in place of a missing name.
 */
namespace Marrowvale.Learning.Hub;

/// <summary>The label and the picture of each maths topic.</summary>
public static class TopicLooks
{
    public const string Folder = "Brindle/NumbernookTopics/";
    public const string StartHereKey = "KEY_STARTHERE";
    public const string MovementKey = Stem + "MOVE_CHR";

    private const string Stem = "Learning_Subjects_KEY_";
    private const string UnknownPicture = "mystery";

    /// <summary>
    /// Names are lower case without spaces, as RowOf compares them. A null key means that the topic
    /// has no label here.
    /// </summary>
    private static readonly (string Name, string? Key, string? Picture)[] Table =
    [
        ("advancedmathematics", Stem + "ADV_MATH", "advanced"),
        ("numbersense", Stem + "NUMBER_SENSE", "numbers"),
        ("numbers", null, "numbers"),
        ("mixedoperations", Stem + "MIXED_OPR", "combined"),
        ("mixed", Stem + "MIXED_OPR", "combined"),
        ("geometry", Stem + "GEOMETRY", "geometry"),
        ("subtraction", Stem + "SUBTRACTION", "subtraction"),
        ("addition", Stem + "ADDITION", "addition"),
        ("movethecharacter", MovementKey, "movement"),
        ("multiplication", Stem + "MULTIPLICATION", "multiplication"),
        ("fractions", Stem + "FRACTIONS", null),
        ("fractions&decimals", null, "fractions"),
        ("mysteryquestions", StartHereKey, null),
        ("division", Stem + "DIVISION", "division"),
        ("math", Stem + "MATH", null),
    ];

    public static string? LabelKey(string? englishName) => RowOf(englishName).Key;

    public static Sprite? Picture(string? englishName) => Load(RowOf(englishName).Picture);

    /// <summary>For the topic tree, which names its topics only in the player's language.</summary>
    public static Sprite? PictureOfLabel(string label)
    {
        // A row without a picture tries its own name, so the fractions label loads "fractions". An
        // unmatched label gives an all-null default row, which ends at the mystery picture.
        var row = Array.Find(Table, row => row.Key != null && LocalisationHandler.Localise(row.Key) == label);
        return Load(row.Picture ?? row.Name) ?? Load(UnknownPicture);
    }

    private static Sprite? Load(string? picture) => Catalog.Load<Sprite>(Folder + (picture ?? UnknownPicture));

    private static (string Name, string? Key, string? Picture) RowOf(string? englishName)
    {
        // "Mixed Operations" becomes "mixedoperations". Null matches no row, so the caller gets a
        // default row of nulls.
        var name = englishName?.ToLowerInvariant().Replace(" ", "");
        return Array.Find(Table, row => row.Name == name);
    }
}
