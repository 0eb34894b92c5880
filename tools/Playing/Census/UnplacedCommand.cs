/*
 * Compares two lists of component names and fails when they differ: those that nothing uses, and
 * those whose source lies under Spare. Find starts from the types that a tour of the content
 * meets, lets AddMade spread that set through the compiled code, and names the components left
 * over. Spare reads class names out of the sources embedded in this assembly. Both end in NamesOf,
 * so they choose from the same types and can be compared by plain name.
 */
using System.Text.RegularExpressions;

namespace Marrowvale.Playing;

/// <summary>"unplaced": checks that the folders "Spare" hold just the components that nothing uses.</summary>
internal sealed partial class UnplacedCommand : IWorkbenchCommand
{
    public Command Describe()
    {
        var command = new Command(
            "unplaced",
            "Check that the folders \"Spare\" hold just the components that nothing uses."
        );
        command.SetAction(_ =>
        {
            var unplaced = Find();
            var spare = Spare();
            // With A and B unused and B and C in Spare, A and C are reported, and the failure
            // below says 2 of 3.
            var misplaced = unplaced
                .Except(spare)
                .Select(name => $"{name} is used by nothing: give it a place, or move it to Spare.")
                .Concat(spare.Except(unplaced).Select(name => $"{name} is used: move it out of Spare."))
                .ToList();
            misplaced.ForEach(Console.WriteLine);
            if (misplaced.Count > 0)
            {
                throw new WorkbenchException(
                    $"{misplaced.Count} of {unplaced.Union(spare).Count()} are in the wrong place."
                );
            }
        });
        return command;
    }

    /// <summary>The components that no real scene holds or can make, and whose static parts no code calls.</summary>
    public static List<string> Find()
    {
        var used = new HashSet<Type>();
        new ContentTour(component => used.Add(component.GetType()), loneToys: false).Walk();
        var called = AddMade(used);
        return NamesOf(type => IsUnplaced(type, used) && !called.Contains(type));
    }

    /// <summary>The components whose source is in a folder "Spare".</summary>
    public static List<string> Spare()
    {
        var tool = typeof(UnplacedCommand).Assembly;
        var classes = tool.GetManifestResourceNames()
            .Where(name => name.StartsWith("Spare/"))
            .SelectMany(name =>
                ClassName().Matches(new StreamReader(tool.GetManifestResourceStream(name)!).ReadToEnd())
            )
            .Select(match => match.Value)
            .ToHashSet();
        return NamesOf(type => type.IsSubclassOf(typeof(Component)) && classes.Contains(type.Name));
    }

    /// <summary>Adds what code makes, except the code of components that nothing uses.</summary>
    /// <returns>The types that the code calls without making them.</returns>
    private static HashSet<Type> AddMade(HashSet<Type> used)
    {
        var called = new HashSet<Type>();
        int before;
        // A type found in one pass may itself make or call further types, so the passes repeat
        // until one adds nothing. Both sets only grow, which is what ends the loop.
        do
        {
            before = used.Count + called.Count;
            // ToList finishes the query before the set grows, because Runs reads that same set.
            called.UnionWith(CompiledCode.TypesCalled(by: Runs).ToList());
            used.UnionWith(CompiledCode.TypesMade(by: Runs).ToList());
        } while (used.Count + called.Count > before);
        return called;

        // Code outside components counts as running from the start, since IsUnplaced is false for
        // it.
        bool Runs(Type type) => called.Contains(type) || !IsUnplaced(type, used);
    }

    /// <summary>
    /// A used subclass makes its base classes used too, but a used base class does not do the same
    /// for its subclasses.
    /// </summary>
    private static bool IsUnplaced(Type type, HashSet<Type> used) =>
        type.IsSubclassOf(typeof(Component)) && !used.Any(type.IsAssignableFrom);

    private static List<string> NamesOf(Func<Type, bool> which) =>
        [
            .. CompiledCode
                .Types.Where(type => type is { IsAbstract: false, IsGenericType: false } && which(type))
                .Select(type => type.Name)
                .Distinct()
                .Order(StringComparer.Ordinal),
        ];

    /// <summary>
    /// Takes Kite from "public sealed class Kite" at the very start of a line. Indented classes,
    /// such as nested ones, do not match.
    /// </summary>
    [GeneratedRegex(@"(?<=^public [a-z ]*class )\w+", RegexOptions.Multiline)]
    private static partial Regex ClassName();
}
