using Marrowvale.Workbench.Visiting;

namespace Marrowvale.Workbench.Bench;

/// <summary>The most resident memory of the real executable, its services included, on a new family's road.</summary>
internal sealed class RoadBenchmark : IBenchmark
{
    public string[] Names => ["memory.peak", "memory.home"];

    public IEnumerable<Figure> Measure()
    {
        using var display = new VirtualDisplay();
        using var road = new Road(display);
        var peak = road.FirstDay().PeakMemory;
        var home = road.MemoryAtHome();
        peak = Math.Max(peak, road.MorningAfter().PeakMemory);
        using var tracing = new Road(display);
        peak = Math.Max(peak, tracing.MemoryAfterTracing());
        return [new(Names[0], peak / 1e6, "MB"), new(Names[1], home / 1e6, "MB")];
    }
}
