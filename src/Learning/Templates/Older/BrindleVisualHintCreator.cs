/*
 * Sets up the drawn hint of an older question and gives the build its sprites, alignments, shape
 * names and templates. The creator registers itself with the static BrindleVisualHintManager on
 * its first frame, and SetupQuestionVisual then finds the panel and runs a VisualHintBuild on it.
 * The manager places images on that panel and finds the path grid among its contents, and
 * BrindleVisualHintHelper reads measures from the same grid. Code that uses the manager to place
 * things therefore needs both the first frame and a setup to have happened.
 */
namespace Marrowvale.Learning.Templates;

/// <summary>Builds the pictures, rows, pies and grids that illustrate an older question, from their description.</summary>
public sealed class BrindleVisualHintCreator : Component
{
    public const string PanelPath = "QuestionPanel/QuestionVisualPanel/VisualHintTarget/VisualHintPanel";
    public const string ResourceFolder = "Brindle/VisualHints/";

    private const float BlendedMatch = 0.6f;

    /// <summary>
    /// Paths are relative to ResourceFolder. Several names may share one image, as obstacle2 and
    /// obstacle3 do, and names are matched by exact case.
    /// </summary>
    private static readonly Dictionary<string, string> SpriteResources = new()
    {
        ["grid21left"] = "GridSquareImages/Grid BW-2x1-L",
        ["grid21right"] = "GridSquareImages/Grid BW-2x1-R",
        ["grid22topLeft"] = "GridSquareImages/Grid BW-2x2-TL",
        ["grid22topRight"] = "GridSquareImages/Grid BW-2x2-TR",
        ["grid22botLeft"] = "GridSquareImages/Grid BW-2x2-BL",
        ["grid22botRight"] = "GridSquareImages/Grid BW-2x2-BR",
        ["grid33topCorner"] = "GridSquareImages/Grid BW-3x3-TC",
        ["grid33botCorner"] = "GridSquareImages/Grid BW-3x3-BC",
        ["grid33midSide"] = "GridSquareImages/Grid BW-3x3-Side",
        ["grid33midMid"] = "GridSquareImages/Grid BW-3x3-Mid",
        ["grid_path"] = "Images/grid_path",
        ["grid_square"] = "Images/grid_square",
        ["hcharacter4"] = "Images/CodingPlayer",
        ["movechar"] = "Images/movechar",
        ["checkpoint"] = "Images/checkpoint",
        ["mirrorline"] = "Images/verticalMirror",
        ["obstacle1"] = "Images/CodeObsacle01",
        ["hobstacle1"] = "Images/CodeObsacle01",
        ["obstacle2"] = "Images/CodeObsacle02",
        ["obstacle3"] = "Images/CodeObsacle02",
        ["hobstacle2"] = "Images/CodeObsacle02",
        ["hobstacle3"] = "Images/CodeObsacle02",
    };

    /// <summary>
    /// The order is the numbering that ChangeText uses: 1 is Circle and 17 is Square-pyramid. An
    /// entry inserted in the middle would rename the shapes after it; a number outside the list
    /// gives an empty name.
    /// </summary>
    private static readonly string[] ShapeNames =
    [
        "Circle",
        "Triangle",
        "Square",
        "Rectangle",
        "Trapezium",
        "Parallelogram",
        "Pentagon",
        "Hexagon",
        "Octagon",
        "Nonagon",
        "Decagon",
        "Cylinder",
        "Cone",
        "Cube",
        "Rectangular-prism",
        "Sphere",
        "Square-pyramid",
    ];

    public Template ImageTemplate = null!;
    public Template ContainerTemplate = null!;
    public Template TextTemplate = null!;
    public Template PieChartTemplate = null!;
    public Template GridTemplate = null!;
    public Template GridButtonTemplate = null!;

    /// <summary>
    /// Null until the first SetupQuestionVisual, and kept from then on.
    /// </summary>
    private Node? _visualHintPanel;

    internal Rgba _stdColorgridField { get; private set; }
    internal Rgba _highlightColorgridField { get; private set; }

    public static Sprite? GetSprite(string name) =>
        SpriteResources.TryGetValue(name, out var path) ? Catalog.Load<Sprite>(ResourceFolder + path) : null;

    /// <summary>An empty name leaves a gap.</summary>
    public static void SetImageSprite(string name, UiImage image)
    {
        if (name == "")
        {
            image.Colour = Rgba.White.WithAlpha(0);
            return;
        }
        // A name missing from SpriteResources sets the sprite to null without an error.
        image.Sprite = GetSprite(name);
    }

    /// <summary>
    /// Matching is by exact lower case, and other words fall back to the top left corner.
    /// </summary>
    public static Alignment GetContainerAlignment(string alignment) =>
        alignment switch
        {
            "top" => Alignment.Top,
            "right" => Alignment.Right,
            "bottom" => Alignment.Bottom,
            "left" => Alignment.Left,
            _ => Alignment.TopLeft,
        };

    public static GridOrder GetContainerAxis(string alignment) =>
        alignment is "right" or "left" ? GridOrder.RowsFirst : GridOrder.ColumnsFirst;

    /// <summary>The name of the shape with that number, from 1.</summary>
    public static string ChangeText(int a) => BrindleParser.Translated(ShapeNames.ElementAtOrDefault(a - 1) ?? "");

    public static void SetColorgridFieldColor(UiImage image, Rgba colour) => image.Colour = colour;

    /// <summary>
    /// The canvas is shared, so its match stays at 0 after a call with true until a call with false
    /// sets the blended value again.
    /// </summary>
    public static void ChangeCanvasMatch(bool isActive) => Controller.canvas.Match = isActive ? 0 : BlendedMatch;

    /// <summary>
    /// A creator that starts later takes the place of the earlier one in the manager.
    /// </summary>
    public override void OnFirstFrame()
    {
        BrindleVisualHintManager.VisualHintCreator = this;
        _stdColorgridField = new(0.53f, 0.79f, 0.97f, 1);
        _highlightColorgridField = new(0.22f, 0.5f, 0.9f, 1);
    }

    /// <summary>An error ends the build where it stands, and what was built so far stays.</summary>
    public void SetupQuestionVisual(JsonTable questionHash, Question question)
    {
        try
        {
            _visualHintPanel ??= Node[PanelPath];
            // A question tagged "height", in any casing, gets no build, but its panel has been
            // found by now. A question without a tag is built as usual.
            if (question.tag?.ToLowerInvariant() != "height")
            {
                new VisualHintBuild(this, _visualHintPanel.UiRect, question).Run(questionHash);
            }
        }
        catch (Exception failure)
        {
            BrindleParser.LogFailure(failure);
        }
    }

    /// <summary>
    /// The children are walked in a snapshot because destroying them alters the panel's own list.
    /// The panel itself stays, so the stored reference can be used for the next question.
    /// </summary>
    public void ResetPanel() => Array.ForEach(_visualHintPanel?.ChildrenSnapshot() ?? [], child => child.Destroy());

    public Node? GetVisualHintPanel() => _visualHintPanel;
}

/// <summary>Puts things on the path grid of a coding question's hint.</summary>
public static class BrindleVisualHintManager
{
    public static BrindleVisualHintCreator VisualHintCreator = null!;

    /// <summary>
    /// Searched for at each read, so no reference to a grid outlives a ResetPanel. The result is
    /// null when the creator, the panel or the grid is missing.
    /// </summary>
    internal static BrindleVisualHintGrid? PathGrid =>
        VisualHintCreator.OrNull()?.GetVisualHintPanel()?.Find("pathgrid")?.Get<BrindleVisualHintGrid>();

    public static Node CreateImageObject(string name, Sprite? sprite, Rect rect, float rotation)
    {
        var made = VisualHintCreator.ImageTemplate.Spawn(VisualHintCreator.GetVisualHintPanel());
        made.Name = name;
        var image = made.GetBelow<UiImage>()!;
        image.KeepsAspect |= sprite is null;
        // Without a given sprite, obstacles are numbered from 0 here but from 1 in
        // SpriteResources: "obstacle0" takes the entry "obstacle1". Names other than these three
        // get no sprite.
        image.Sprite =
            sprite
            ?? name switch
            {
                "obstacle0" => BrindleVisualHintCreator.GetSprite("obstacle1"),
                "obstacle1" or "obstacle2" => BrindleVisualHintCreator.GetSprite("obstacle2"),
                _ => null,
            };
        made.UiRect.Size = rect.Size;
        made.UiRect.AnchoredPosition = rect.Min;
        made.Turn(new(0, 0, rotation));
        return made;
    }

    public static Rect GetRectOfCurrentCommand(int column, int row)
    {
        var grid = PathGrid!;
        var area = grid.Node.UiRect.Area;
        var panelHeight = VisualHintCreator.GetVisualHintPanel()!.UiRect.Height;
        var step = grid.cellSize + grid.spacing;
        // With cells of 100, a spacing of 10, a grid area at 0, 0 with a height of 400 and a panel
        // height of 600, the step is 110. Column 0, row 0 then gives x = 60 and y = 35; the next
        // column adds 110 to x, and the next row takes 110 from y.
        return new(
            step + area.X - grid.cellSize / 2 + step * column,
            (panelHeight - area.Height) / 2 - 2 * area.Y - grid.spacing - step * row - step / 2,
            grid.cellSize,
            grid.cellSize
        );
    }
}

/// <summary>The measures of a hint's grid, and the path across it.</summary>
public sealed class BrindleVisualHintGrid : Component
{
    /// <summary>Columns and rows, in the order in which they are walked.</summary>
    public Vec2[] path = [];
    public float cellSize;
    public float spacing;

    /// <summary>
    /// Replaces the path with zero vectors, so the caller has to fill in the steps afterwards.
    /// </summary>
    public void SetupGrid(int length) => path = new Vec2[length];
}

/// <summary>Lets a hint's expressions read the measures of its path grid.</summary>
public static class BrindleVisualHintHelper
{
    public static float GetValueWithKeyword(string keyword) =>
        BrindleVisualHintManager.PathGrid is not { } grid
            ? 0
            : keyword switch
            {
                "GridCellW" => grid.cellSize,
                "GridSpacing" => grid.spacing,
                "GridFirstPathX" => grid.path.FirstOrDefault().X,
                "GridFirstPathY" => grid.path.FirstOrDefault().Y,
                _ => 0,
            };
}
