using Marrowvale.Workbench.Visiting;

namespace Marrowvale.Workbench.Bench;

/// <summary>The most resident memory of the real executable, its services included, on a new family's road.</summary>
internal sealed class RoadBenchmark : IBenchmark
{
    public string[] Names => ["memory.peak"];

    public IEnumerable<Figure> Measure()
    {
        using var display = new VirtualDisplay();
        using var road = new Road(display);
        var peak = Math.Max(road.FirstDay().PeakMemory, road.MorningAfter().PeakMemory);
        return [new(Names[0], peak / 1e6, "MB")];
    }
}
