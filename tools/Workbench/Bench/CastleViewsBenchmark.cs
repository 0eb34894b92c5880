/*
 * Finds the castle view that takes longest to step and draw, then times it in turns with the bare
 * sprites. ViewsOf cuts each floor into views side by side, and Look moves the playtest to one of
 * them. The bare sprites use the game's window, or a second one on OpenGL if no graphics card is
 * there.
 */
using Marrowvale.Desktop.Window;

namespace Marrowvale.Workbench.Bench;

/// <summary>A whole frame of the castle's busiest view, against the bare sprites on OpenGL.</summary>
internal sealed class CastleViewsBenchmark : IBenchmark
{
    private const float HalfView = 8.9f;

    public string[] Names => ["draw.castle.ratio", "draw.castle.frame"];

    public IEnumerable<Figure> Measure()
    {
        // Whatever the game draws with, the yardstick stays the same.
        using var openGl = GraphicsCard.IsThere ? null : new BenchWindow(usesOpenGl: true);
        using var window = new BenchWindow();
        using var play = Playtest.OnIsland(Worlds.Oakhollow);
        using var bare = new BareSprites((openGl ?? window).Gpu);
        var views = Playtest.View.Floorer.m_FloorRects.SelectMany(ViewsOf).ToList();
        // The search leaves the playtest at the last view, so the outer Look goes back to the
        // slowest.
        Look(
            views.MaxBy(view =>
            {
                Look(view);
                return Timing.Milliseconds(Frame, runs: 30);
            })
        );
        var times = Timing.Compared([Frame, () => (openGl ?? window).Show(bare.Draw)], runs: 200);
        yield return new(Names[0], times[0] / times[1], "x");
        yield return new(Names[1], times[0], "ms");

        void Look((int Floor, float X) view)
        {
            play.JumpToFloor(view.Floor);
            play.LookAt(view.X);
        }

        void Frame()
        {
            GameLoop.Step(TestWorld.FrameSeconds);
            window.Show(FrameDrawer.Draw);
        }
    }

    private static IEnumerable<(int, float)> ViewsOf(Rect area, int floor)
    {
        // A floor from 0 to 40 gives centres at 8.9 and 26.7; the next, 44.5, lies past the edge.
        for (var x = area.Left + HalfView; x < area.Right; x += 2 * HalfView)
        {
            yield return (floor, x);
        }
    }
}
