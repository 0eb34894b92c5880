/*
 * Compares touches on a small and a large grid of equal density. TouchesAmong builds the grid, the
 * bodies and the points beforehand and returns only the queries, so the building is not timed. A
 * growth near 1 means that a touch costs the same however many bodies lie elsewhere.
 */
namespace Marrowvale.Workbench.Bench;

/// <summary>A touch among 10,000 bodies against one among 1,000 that lie as densely.</summary>
internal sealed class QueryBenchmark : IBenchmark
{
    private const float CellSize = 4;
    private const float BodiesInACell = 4;
    private const float TouchRadius = 3;
    private const int TouchesInARun = 200;

    public string[] Names => ["query.touch", "query.growth"];

    public IEnumerable<Figure> Measure()
    {
        using var world = new TestWorld();
        var times = Timing.Compared([TouchesAmong(1_000), TouchesAmong(10_000)], runs: 200);
        // A run of 200 touches that takes 0.4 ms gives 0.4 / 200 * 1000 = 2 µs.
        yield return new(Names[0], times[1] / TouchesInARun * 1000, "µs");
        yield return new(Names[1], times[1] / times[0], "x");
    }

    private static Action TouchesAmong(int bodies)
    {
        // 1,000 bodies give 16 cells a side, 10,000 give 50, so both hold about four bodies in a
        // cell.
        var cells = Maths.RoundToInt(MathF.Sqrt(bodies / BodiesInACell));
        var side = cells * CellSize;
        var grid = new Node("Grid").Add<PhysicsBroadphase>(grid =>
        {
            grid.Min = grid.Node;
            grid.Max = new Node("Max") { Position = new(side, side) };
            grid.DivisionsX = grid.DivisionsY = cells;
        });
        for (var i = 0; i < bodies; i++)
        {
            new Node("Toy", grid.Node) { Position = Anywhere() }
                .Add(() => new PhysicsSingleCircle { m_Radius = 0.6f })
                .OnFirstFrame();
        }

        var touches = Enumerable.Range(0, TouchesInARun).Select(_ => Anywhere()).ToArray();
        return () =>
        {
            // Both grids live in one world, so each run puts its own back in place of the other's.
            PhysicsBroadphase.Instance = grid;
            Array.ForEach(touches, point => grid.FreshRay(point, TouchRadius, PhysicsBodyType.Click));
        };

        Vec2 Anywhere() => new(Rng.Range(0f, side), Rng.Range(0f, side));
    }
}
