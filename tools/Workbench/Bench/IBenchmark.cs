namespace Marrowvale.Workbench.Bench;

/// <summary>A measurement that gives one or more figures.</summary>
internal interface IBenchmark
{
    /// <summary>The names of its figures, so that it can be picked without being run.</summary>
    string[] Names { get; }

    IEnumerable<Figure> Measure();
}

/// <summary>One line of "bench".</summary>
internal sealed record Figure(string Name, double Value, string Unit);
