/*
 * Draws marks as LineView nodes under a parent that the caller owns and destroys. Loop and Cross
 * both come down to Line, and Thickness follows the camera's size, so that lines look equally thin
 * at any zoom.
 */
namespace Marrowvale.Workbench.Shots.Options;

/// <summary>Thin lines over everything in the world, for options that show what the player cannot see.</summary>
internal static class Marks
{
    public static void Line(Staging staging, Node marks, IEnumerable<Vec2> points, Rgba colour)
    {
        var line = new Node("Mark", marks).Add<LineView>();
        line.Points = [.. points.Select(point => (Vec3)point)];
        line.Width = Thickness(staging);
        line.Colour = colour;
        line.SortingOrder = short.MaxValue;
    }

    /// <summary>
    /// Repeats the first corner to close the shape: A, B, C becomes A, B, C, A. Take(1) lets an
    /// empty outline pass, where First would throw.
    /// </summary>
    public static void Loop(Staging staging, Node marks, IEnumerable<Vec2> points, Rgba colour)
    {
        var corners = points.ToList();
        Line(staging, marks, corners.Concat(corners.Take(1)), colour);
    }

    public static void Cross(Staging staging, Node marks, Vec2 at, Rgba colour)
    {
        var arm = 3 * Thickness(staging);
        Line(staging, marks, [at + Vec2.Left * arm, at + Vec2.Right * arm], colour);
        Line(staging, marks, [at + Vec2.Down * arm, at + Vec2.Up * arm], colour);
    }

    private static float Thickness(Staging staging) => ((staging.Camera ?? Camera.Main)?.Size ?? 5) / 150;
}
