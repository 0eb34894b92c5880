/*
 * Registers the pictures for question texts and hints in the catalog, under the names by which
 * they are looked up. `Install` adds sheets of named pictures, which `AddSheet` builds when the
 * catalog calls its factory, and then single hint pictures. Newer sheets use one name for both the
 * entry and the drawing's part, whereas the older ones map different names onto the same drawings
 * through `AddOlderSheet`.
 */
using Marrowvale.Learning.Templates;

namespace Marrowvale.Content.Learning;

/// <summary>The pictures that stand inside question texts, and those of the older questions' hints.</summary>
internal static class QuestionPictures
{
    /// <summary>
    /// The order is part of the format: it decides which slice of a replacement image belongs to
    /// which name. Inserting a name shifts the later ones and narrows every slice.
    /// </summary>
    private static readonly string[] ThingNames =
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

    private static readonly string[] ShapeNames =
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

    /// <summary>
    /// Pairs a lookup path with a part of the "Hints" drawing. Different paths may share a part, as
    /// both "3x3-Side" and "3x3-Mid" use "cell". The paths are keys, so their spelling must stay as
    /// it is, including "CodeObsacle01".
    /// </summary>
    private static readonly (string Resource, string Part)[] HintPictures =
    [
        ("GridSquareImages/Grid BW-2x1-L", "endCell"),
        ("GridSquareImages/Grid BW-2x1-R", "rightEndCell"),
        ("GridSquareImages/Grid BW-2x2-TL", "cornerCell"),
        ("GridSquareImages/Grid BW-2x2-TR", "topRightCell"),
        ("GridSquareImages/Grid BW-2x2-BL", "bottomLeftCell"),
        ("GridSquareImages/Grid BW-2x2-BR", "bottomRightCell"),
        ("GridSquareImages/Grid BW-3x3-TC", "cornerCell"),
        ("GridSquareImages/Grid BW-3x3-BC", "bottomLeftCell"),
        ("GridSquareImages/Grid BW-3x3-Side", "cell"),
        ("GridSquareImages/Grid BW-3x3-Mid", "cell"),
        ("Images/grid_path", "path"),
        ("Images/grid_square", "grass"),
        ("Images/CodingPlayer", "player"),
        ("Images/movechar", "arrow"),
        ("Images/checkpoint", "flag"),
        ("Images/verticalMirror", "mirror"),
        ("Images/CodeObsacle01", "rock"),
        ("Images/CodeObsacle02", "stump"),
    ];

    public static void Install()
    {
        AddSheet("Things", "Things", ThingNames.Select(name => (name, name)));
        AddSheet("Shapes", "Shapes", ShapeNames.Select(name => (name, name)));

        // Small and medium names share a drawing, yet each has its own entry. This sheet therefore
        // has six slices, though it uses three different parts.
        AddOlderSheet(
            BrindleSpriteManager.DEFAULT_SPRITE_ASSET,
            "Hints",
            (BrindleSpriteManager.EMPTY_SMALL_SPRITE, "blank"),
            (BrindleSpriteManager.EMPTY_MEDIUM_SPRITE, "blank"),
            (BrindleSpriteManager.CROSSOUT_SMALL_SPRITE, "crossout"),
            (BrindleSpriteManager.CROSSOUT_MEDIUM_SPRITE, "crossout"),
            ("TRUE", "tick"),
            ("FALSE", "crossout")
        );
        AddOlderSheet("Fruit", "Things", ("fruitMedium1", "apple"), ("fruitMedium2", "pear"));
        // Nine shapes remain without the star and the crayon. "circle" becomes "circleMedium1",
        // while "diamond" is entered as "rhombusMedium1" but still drawn from the part "diamond".
        AddOlderSheet(
            "Outlines",
            "Shapes",
            [
                .. ShapeNames
                    .Except(["star", "crayon"])
                    .Select(name => ((name == "diamond" ? "rhombus" : name) + "Medium1", name)),
            ]
        );

        foreach (var (resource, part) in HintPictures)
        {
            // `part` is a fresh variable on each pass of the loop, so every factory keeps its own
            // picture.
            Catalog.Add(BrindleVisualHintCreator.ResourceFolder + resource, () => RunArt.Of("Hints", part));
        }
    }

    private static void AddOlderSheet(string name, string drawing, params (string Name, string Part)[] pictures) =>
        AddSheet(BrindleSpriteManager.SPRITE_ASSET_PATH + name, drawing, pictures);

    /// <summary>A downloaded replacement holds the pictures in one row, in this order.</summary>
    private static void AddSheet(string path, string drawing, IEnumerable<(string Name, string Part)> pictures) =>
        Catalog.Add(
            InlineSheet.Folder + path,
            () =>
            {
                var sheet = new InlineSheet(Catalog.NameOf(path));
                // The sequence is read twice, here and in the loop, so it must give the same items
                // each time; the arrays and the queries over them do. With no pictures the
                // division gives infinity, but the loop then never uses it.
                var width = 1f / pictures.Count();
                foreach (var (name, part) in pictures)
                {
                    // `sheet.Count` is read before the picture is added, so it is the index of the
                    // new entry. In a sheet of twelve, the third picture starts at 2/12 and is
                    // 1/12 wide, over the full height.
                    sheet.Add(name, RunArt.Of(drawing, part), new Rect(sheet.Count * width, 0, width, 1));
                }
                return sheet;
            }
        );
}
