namespace Marrowvale.Workbench;

/// <summary>Finds commands, targets, options and figures by their interface, so adding one is adding a class.</summary>
internal static class Extensions
{
    public static List<T> All<T>() =>
        [
            .. typeof(Extensions)
                .Assembly.GetTypes()
                .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
                .OrderBy(type => type.Name, StringComparer.Ordinal)
                .Select(type => (T)Activator.CreateInstance(type)!),
        ];
}
