/*
 * Steps a world of emitters and gives the time and the garbage of a frame. Each of the 20 emitters
 * streams 100 particles that live for 1, which keeps about 2,000 alive. Time is measured first,
 * since its warm-up also serves the allocation count, which has none of its own.
 */
namespace Marrowvale.Workbench.Bench;

/// <summary>A frame without drawing, with 2,000 live particles in view that are born and die all the time.</summary>
internal sealed class ParticleBenchmark : IBenchmark
{
    private const int Emitters = 20;
    private const int ParticlesEach = 100;

    public string[] Names => ["step.particles", "alloc.particles"];

    public IEnumerable<Figure> Measure()
    {
        using var world = new TestWorld();
        new Node("Camera") { Position = Vec3.Back * 10 }.Add<Camera>();
        for (var i = 0; i < Emitters; i++)
        {
            new Node("Fountain")
                .Emits()
                .Stream(ParticlesEach)
                .Living(1)
                .Upwards((2, 4), 60)
                .Falling()
                .Slowing(1)
                .Spinning()
                .Full();
        }
        yield return new(Names[0], Timing.Milliseconds(Step), "ms");
        yield return new(Names[1], Timing.Bytes(Step), "B");
    }

    private static void Step() => GameLoop.Step(TestWorld.FrameSeconds);
}
