/*
 * Steps a world of 10,000 nodes under one root and gives the time and the garbage of a frame. Each
 * Mover writes its node's position in every frame, so the figures include the cost of moving nodes
 * and not just of calling components.
 */
namespace Marrowvale.Workbench.Bench;

/// <summary>A frame without drawing, with 10,000 components that each move their node.</summary>
internal sealed class StepBenchmark : IBenchmark
{
    private const int Movers = 10_000;

    public string[] Names => ["step.engine", "alloc.engine"];

    public IEnumerable<Figure> Measure()
    {
        using var world = new TestWorld();
        var root = new Node("Movers");
        for (var i = 0; i < Movers; i++)
        {
            new Node("Mover", root).Add<Mover>();
        }
        yield return new(Names[0], Timing.Milliseconds(Step), "ms");
        yield return new(Names[1], Timing.Bytes(Step), "B");
    }

    private static void Step() => GameLoop.Step(TestWorld.FrameSeconds);

    private sealed class Mover : Component
    {
        public override void OnFrame() => Node.LocalPosition += Vec3.Right * Clock.Delta;
    }
}
