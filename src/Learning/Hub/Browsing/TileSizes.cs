/*
 * Turns the screen size into a grid cell size, with tiles 1.334 times as wide as high. ForGames
 * and ForVideos differ in their landscape thresholds and share Fit, which hands portrait to
 * FitPortrait.
 */
namespace Marrowvale.Learning.Hub;

/// <summary>Sizes the tiles of the games and videos lists to the screen. The two differ in landscape.</summary>
public static class TileSizes
{
    private const float TileAspect = 1.334f;
    private const float LongRatio = 1.6f;
    private const float WideRatioOfGames = 1.666667f;
    private const float VeryLongRatio = 2;
    private const float LargeSide = 1000;

    public static void ForGames(UiGrid grid, Vec2 screen, bool portrait, float listHeight)
    {
        var ratio = MathF.Abs(screen.X / screen.Y);
        var isRoomy = ratio > VeryLongRatio && screen.Y > LargeSide;
        Fit(grid, screen, portrait, listHeight, oneRow: ratio > WideRatioOfGames, isRoomy);
    }

    public static void ForVideos(UiGrid grid, Vec2 screen, bool portrait, float listHeight) =>
        Fit(grid, screen, portrait, listHeight, oneRow: screen.X / screen.Y > LongRatio, screen.Y > LargeSide);

    private static void Fit(UiGrid grid, Vec2 screen, bool portrait, float listHeight, bool oneRow, bool isRoomy)
    {
        if (portrait)
        {
            FitPortrait(grid, screen);
            return;
        }

        // On 1920 x 1080 both lists get one row, yet a games tile is 1080 - 200 = 880 high and a
        // video tile 1080 - 600 = 480, because games need a ratio above 2 to count as roomy.
        // Squarer screens split the list height in two and leave Rows as it was.
        var height = oneRow ? screen.Y - (isRoomy ? 600 : 200) : (listHeight - 150) / 2;
        grid.CellSize = new(height * TileAspect, height);
        if (oneRow)
        {
            grid.Rows = 1;
        }
    }

    private static void FitPortrait(UiGrid grid, Vec2 screen)
    {
        var ratio = screen.Y / screen.X;
        // At 1.6 or less the grid keeps its cell size. 1080 x 1920 gives a width of 1030, and 1080
        // x 2400 one of 630.
        if (ratio > LongRatio)
        {
            var width = screen.X - (ratio > VeryLongRatio && screen.X > LargeSide ? 450 : 50);
            grid.CellSize = new(width, width / TileAspect);
        }
    }
}
