/*
 * Translates the keywords in a hint's expressions into numbers from the current path grid, giving
 * 0 when the grid is missing, its path is empty or the keyword is unknown.
 */
namespace Marrowvale.Learning.Templates;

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
