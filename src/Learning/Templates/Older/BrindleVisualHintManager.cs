/*
 * Places images on the hint panel and works out where a cell of the path grid lies. Both jobs go
 * through the static VisualHintCreator, which has to be set, with its panel found, before either
 * method is called. PathGrid looks the grid up by its node name, "pathgrid".
 */
namespace Marrowvale.Learning.Templates;

/// <summary>Puts things on the path grid of a coding question's hint.</summary>
public static class BrindleVisualHintManager
{
    public static BrindleVisualHintCreator VisualHintCreator = null!;

    internal static BrindleVisualHintGrid? PathGrid =>
        VisualHintCreator.OrNull()?.GetVisualHintPanel()?.Find("pathgrid")?.Get<BrindleVisualHintGrid>();

    public static Node CreateImageObject(string name, Sprite? sprite, Rect rect, float rotation)
    {
        var made = VisualHintCreator.ImageTemplate.Spawn(VisualHintCreator.GetVisualHintPanel());
        made.Name = name;
        var image = made.GetBelow<UiImage>()!;
        // Turns the aspect setting on when no sprite is passed, and otherwise leaves the
        // template's own setting alone.
        image.KeepsAspect |= sprite is null;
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
        // Unlike readers of PathGrid that accept null, this method needs the grid to be built
        // already.
        var grid = PathGrid!;
        var area = grid.Node.UiRect.Area;
        var panelHeight = VisualHintCreator.GetVisualHintPanel()!.UiRect.Height;
        var step = grid.cellSize + grid.spacing;
        return new(
            step + area.X - grid.cellSize / 2 + step * column,
            (panelHeight - area.Height) / 2 - 2 * area.Y - grid.spacing - step * row - step / 2,
            grid.cellSize,
            grid.cellSize
        );
    }
}
