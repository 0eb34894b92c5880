namespace Marrowvale.Playing;

/// <summary>"unplaced": the components that no real scene holds or can make, against Unplaced.txt.</summary>
internal sealed class UnplacedCommand : IWorkbenchCommand
{
    public Command Describe()
    {
        var command = new Command("unplaced", "List the components that nothing uses; fail if one has no reason.");
        command.SetAction(_ =>
        {
            var unplaced = Find();
            var reasons = Reasons();
            unplaced.ForEach(name => Console.WriteLine($"{name}: {reasons.GetValueOrDefault(name, "NO REASON")}"));
            if (unplaced.Except(reasons.Keys).Count() is > 0 and var count)
            {
                throw new WorkbenchException($"{count} of them need a place, or a reason in Unplaced.txt.");
            }
        });
        return command;
    }

    public static List<string> Find()
    {
        var used = new HashSet<Type>();
        new ContentTour(component => used.Add(component.GetType()), loneToys: false).Walk();
        AddMade(used);
        return
        [
            .. CompiledCode
                .Types.Where(type => type is { IsAbstract: false, IsGenericType: false } && IsUnplaced(type, used))
                .Select(type => type.Name)
                .Distinct()
                .Order(StringComparer.Ordinal),
        ];
    }

    /// <summary>Adds what code makes, except the code of components that nothing uses.</summary>
    private static void AddMade(HashSet<Type> used)
    {
        var called = new HashSet<Type>();
        int before;
        do
        {
            before = used.Count + called.Count;
            called.UnionWith(CompiledCode.TypesCalled(by: Runs).ToList());
            used.UnionWith(CompiledCode.TypesMade(by: Runs).ToList());
        } while (used.Count + called.Count > before);

        bool Runs(Type type) => called.Contains(type) || !IsUnplaced(type, used);
    }

    private static bool IsUnplaced(Type type, HashSet<Type> used) =>
        type.IsSubclassOf(typeof(Component)) && !used.Any(type.IsAssignableFrom);

    /// <summary>The list gives a reason after "#", and then the names for which it holds.</summary>
    public static Dictionary<string, string> Reasons()
    {
        using var list = new StreamReader(typeof(UnplacedCommand).Assembly.GetManifestResourceStream("Unplaced.txt")!);
        return list.ReadToEnd()
            .Split('#', StringSplitOptions.RemoveEmptyEntries)
            .Select(block => block.Split('\n', 2, StringSplitOptions.TrimEntries))
            .SelectMany(block => block[1].Split().Where(name => name != "").Select(name => (name, block[0])))
            .ToDictionary();
    }
}
