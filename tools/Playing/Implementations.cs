using System.Reflection;

namespace Marrowvale.Playing;

/// <summary>Finds commands, targets, options and figures by their interface, so adding one is adding a class.</summary>
internal static class Implementations
{
    /// <summary>Those in the interface's own assembly and in the program's.</summary>
    public static List<T> Of<T>() =>
        [
            .. new[] { typeof(T).Assembly, typeof(Implementations).Assembly, Assembly.GetEntryAssembly()! }
                .Distinct()
                .SelectMany(assembly => assembly.GetTypes())
                .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
                .OrderBy(type => type.Name, StringComparer.Ordinal)
                .Select(type => (T)Activator.CreateInstance(type)!),
        ];
}
