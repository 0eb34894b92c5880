/*
 * Takes a snapshot on the first call of Restore, and replays it on that call and each later one.
 * Remember runs the static constructors, then walks from the static fields through the objects
 * they lead to, adding to Restorers an action for each writable field and each array it meets. The
 * first call must come before play has changed any state, since what it finds is what later calls
 * bring back.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Marrowvale.Harness;

/// <summary>
/// Puts every static field of the game's assemblies back as it was at start-up, with all the lists and objects it
/// led to. They are restored in place, because the runtime may have built read-only fields into compiled code.
/// </summary>
internal static class StaticState
{
    /// <summary>
    /// Reflection leaves out a base class's private fields, so WithBaseClasses visits each class in
    /// turn, and DeclaredOnly keeps a field from coming up twice.
    /// </summary>
    private const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly string[] Projects = ["Engine", "Learning", "Game", "Content"];
    private static readonly List<Action> Restorers = [];
    /// <summary>
    /// Compared by identity, so two equal lists are both remembered, and objects that refer to each
    /// other do not keep the walk going round.
    /// </summary>
    private static readonly HashSet<object> Seen = new(ReferenceEqualityComparer.Instance);

    public static void Restore()
    {
        if (Restorers.Count == 0)
        {
            Remember();
        }
        Restorers.ForEach(restore => restore());
    }

    private static void Remember()
    {
        var types = Projects
            .Select(Load)
            .OfType<Assembly>()
            .SelectMany(assembly => assembly.GetTypes())
            .SelectMany(WithBaseClasses)
            .Distinct()
            .Where(HoldsWorldState)
            .ToList();
        // An initialiser may change another class, so all of them run before the first value is
        // read.
        types.ForEach(type => RuntimeHelpers.RunClassConstructor(type.TypeHandle));
        foreach (var field in types.SelectMany(type => type.GetFields(Declared | BindingFlags.Static)))
        {
            RememberField(field, null);
        }
    }

    private static Assembly? Load(string project) =>
        File.Exists(Path.Combine(AppContext.BaseDirectory, $"Marrowvale.{project}.dll"))
            ? Assembly.Load($"Marrowvale.{project}")
            : null;

    // A generic class has statics for each of its forms, and those are found as the bases of other classes.
    private static IEnumerable<Type> WithBaseClasses(Type? type) =>
        type is null ? [] : WithBaseClasses(type.BaseType).Prepend(type);

    private static bool IsOurs(Type type) =>
        type.Assembly.GetName().Name!.StartsWith("Marrowvale.", StringComparison.Ordinal);

    private static bool IsProcessWide(MemberInfo? member) =>
        member is not null
        && (
            member.IsDefined(typeof(ProcessWideAttribute), inherit: false)
            || (member is Type && IsProcessWide(member.DeclaringType))
        );

    private static bool HoldsWorldState(Type type) =>
        IsOurs(type)
        && !type.ContainsGenericParameters
        && !type.IsEnum
        && !type.FullName!.Contains('<')
        && !IsProcessWide(type);

    private static void RememberField(FieldInfo field, object? owner)
    {
        if (field.IsLiteral || IsProcessWide(field))
        {
            return;
        }
        var value = field.GetValue(owner);
        // A read-only field keeps its object, so only the contents need putting back.
        if (!field.IsInitOnly)
        {
            Restorers.Add(() => field.SetValue(owner, value));
        }
        RememberContents(value);
    }

    private static void RememberContents(object? value)
    {
        if (value is null || !CanChange(value) || !Seen.Add(value))
        {
            return;
        }
        if (value is Array array)
        {
            // The copy is shallow: it brings back the slots, while the items' own state is
            // remembered by the loop below.
            var original = (Array)array.Clone();
            Restorers.Add(() => Array.Copy(original, array, array.Length));
            foreach (var item in array.GetType().GetElementType()!.IsPrimitive ? Array.Empty<object>() : array)
            {
                RememberContents(item);
            }
            return;
        }
        // A list that grew from two items to five gets back its count of two and its old inner
        // array, whose slots have their own restorer.
        foreach (
            var field in WithBaseClasses(value.GetType())
                .SelectMany(type => type.GetFields(Declared | BindingFlags.Instance))
        )
        {
            // This is a boxed copy, so writing to it would not reach the struct's holder, which
            // restores it whole; only the objects it leads to are followed.
            if (value is ValueType)
            {
                RememberContents(field.GetValue(value));
            }
            else
            {
                RememberField(field, value);
            }
        }
    }

    /// <summary>
    /// What is refused here is not looked into, though a writable field that points to it is still
    /// put back.
    /// </summary>
    private static bool CanChange(object value)
    {
        var type = value.GetType();
        return value is not (Delegate or Enum or (Asset and not Template))
            && !IsProcessWide(type)
            && (
                type.IsArray
                || IsOurs(type)
                || value is ITuple
                || type.Namespace is "System.Collections.Generic" or "System.Collections.Concurrent"
            );
    }
}
