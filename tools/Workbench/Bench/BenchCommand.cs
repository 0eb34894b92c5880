/*
 * Picks benchmarks by the start of their figures' names, runs them and prints the figures. A
 * benchmark is chosen when any of its names matches, but it then measures everything it has, so
 * the same test is applied again to each finished figure. If nothing matches, the command throws
 * before anything is measured.
 */
namespace Marrowvale.Workbench.Bench;

/// <summary>"bench [NAME...]": prints one "name value unit" line for each figure.</summary>
internal sealed class BenchCommand : IWorkbenchCommand
{
    public Command Describe()
    {
        var prefixes = new Argument<string[]>("names")
        {
            Description = "Only the figures whose names start like this.",
        };
        var command = new Command("bench", "Measure speed and memory. Drawing needs a display.") { prefixes };
        command.SetAction(line => Run(line.GetValue(prefixes) is { Length: > 0 } given ? given : [""]));
        return command;
    }

    private static void Run(string[] prefixes)
    {
        var chosen = Implementations.Of<IBenchmark>().FindAll(benchmark => benchmark.Names.Any(IsWanted));
        if (chosen.Count == 0)
        {
            throw new WorkbenchException("No figure has such a name.");
        }
        // The sequence is lazy, so a line is printed as soon as its figure is ready.
        foreach (
            var figure in chosen.SelectMany(benchmark => benchmark.Measure()).Where(figure => IsWanted(figure.Name))
        )
        {
            Console.WriteLine(FormattableString.Invariant($"{figure.Name} {figure.Value:0.###} {figure.Unit}"));
        }

        bool IsWanted(string name) => prefixes.Any(prefix => name.StartsWith(prefix, StringComparison.Ordinal));
    }
}
