using System.Runtime.CompilerServices;

namespace Marrowvale.Engine.Tree;

/// <summary>One deep copy: references into the tree lead to the new tree, all others stay as they are.</summary>
internal sealed class TreeCopier
{
    [ProcessWide]
    private static readonly Dictionary<Type, Treatment> Treatments = [];

    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component Original, Component Copy)> _components = [];
    private Node? _root;

    private enum Treatment
    {
        Share,
        Drop,
        FlatArray,
        Array,
        Delegate,
        Map,
        Set,
        Fields,
    }

    public static Node Copy(Node original, Node? parent)
    {
        var copier = new TreeCopier();
        var copy = copier.CopyShape(original, parent);
        foreach (var (from, to) in copier._components)
        {
            copier.Fill(from, to);
        }
        return copy;
    }

    public static void CopyFields(Component original, Component copy) =>
        new TreeCopier { _copies = { [original] = copy } }.Fill(original, copy);

    public object? CopyValue(object? value)
    {
        if (value is null or string or IShared)
        {
            return value;
        }
        if (_copies.TryGetValue(value, out var known))
        {
            return known;
        }
        return value is Entity
            ? value
            : TreatmentOf(value.GetType()) switch
            {
                Treatment.Drop => null,
                Treatment.FlatArray => _copies[value] = ((Array)value).Clone(),
                Treatment.Array => CopyArray((Array)value),
                Treatment.Delegate => CopyDelegate((Delegate)value),
                Treatment.Map => CopyMap((IDictionary)value),
                Treatment.Set => CopySet((IEnumerable)value),
                Treatment.Fields => CopyPlainData(value),
                _ => value,
            };
    }

    private static Treatment TreatmentOf(Type type) =>
        Treatments.TryGetValue(type, out var known) ? known : Treatments[type] = Choose(type);

    private static Treatment Choose(Type type) =>
        type switch
        {
            _ when type.IsDefined(typeof(TransientAttribute), inherit: true) => Treatment.Drop,
            _ when CopyPlan.IsFlat(type) || type.IsDefined(typeof(ProcessWideAttribute), inherit: true) =>
                Treatment.Share,
            { IsArray: true } => CopyPlan.IsFlat(type.GetElementType()!) || !type.IsSZArray
                ? Treatment.FlatArray
                : Treatment.Array,
            _ when type.IsAssignableTo(typeof(Delegate)) => Treatment.Delegate,
            { Namespace: "System.Collections.Generic" } when type.IsAssignableTo(typeof(IDictionary)) => Treatment.Map,
            { Name: "HashSet`1" } => Treatment.Set,
            { Name: "List`1" or "Queue`1" or "Stack`1" } or { IsValueType: true } => Treatment.Fields,
            // Objects of other libraries may own native memory, so only our own are taken apart.
            _ when type.Assembly.GetName().Name!.StartsWith(nameof(Marrowvale), StringComparison.Ordinal) =>
                Treatment.Fields,
            _ when type.IsAssignableTo(typeof(IEnumerable)) => throw new NotSupportedException(
                $"Copies would share one {type.Name}. Use an array, List, Queue, Stack, Dictionary or HashSet."
            ),
            _ => Treatment.Share,
        };

    private static object EmptyLike(object collection) =>
        collection.GetType().GetProperty("Comparer")?.GetValue(collection) is { } comparer
            ? Activator.CreateInstance(collection.GetType(), comparer)!
            : Activator.CreateInstance(collection.GetType())!;

    private Node CopyShape(Node original, Node? parent)
    {
        var copy = original.CopyAlone(parent);
        _copies[original] = copy;
        for (var i = 0; i < original.Components.Count; i++)
        {
            var component = original.Components[i];
            var twin = copy.Attach(component.Kind);
            _copies[component] = twin;
            _components.Add((component, twin));
        }
        _root ??= copy;
        for (var i = 0; i < original.Children.Count; i++)
        {
            // A copy may be made under its own original.
            if (!ReferenceEquals(original.Children[i], _root))
            {
                CopyShape(original.Children[i], copy);
            }
        }
        return copy;
    }

    private void Fill(Component original, Component copy)
    {
        copy.Enabled = original.Enabled;
        original.Kind.CopyPlan.Apply(original, copy, this);
    }

    private Array CopyArray(Array original)
    {
        var copy = (Array)(_copies[original] = original.Clone());
        for (var i = 0; i < copy.Length; i++)
        {
            copy.SetValue(CopyValue(original.GetValue(i)), i);
        }
        return copy;
    }

    // A lambda's captured variables are plain data, so they are remapped like any field.
    private Delegate? CopyDelegate(Delegate original)
    {
        if (!original.HasSingleTarget)
        {
            return Delegate.Combine([.. original.GetInvocationList().Select(CopyDelegate)]);
        }
        var target = CopyValue(original.Target);
        return target is null || ReferenceEquals(target, original.Target)
            ? original
            : original.Method.CreateDelegate(original.GetType(), target);
    }

    private IDictionary CopyMap(IDictionary original)
    {
        var copy = (IDictionary)(_copies[original] = EmptyLike(original));
        foreach (DictionaryEntry entry in original)
        {
            copy[CopyValue(entry.Key) ?? entry.Key] = CopyValue(entry.Value);
        }
        return copy;
    }

    private object CopySet(IEnumerable original)
    {
        var copy = _copies[original] = EmptyLike(original);
        var add = copy.GetType().GetMethod("Add")!;
        foreach (var item in original)
        {
            add.Invoke(copy, [CopyValue(item)]);
        }
        return copy;
    }

    private object CopyPlainData(object original)
    {
        var type = original.GetType();
        var copy = _copies[original] = RuntimeHelpers.GetUninitializedObject(type);
        (copy as Identified)?.Renumber();
        CopyPlan.ForPlainData(type).Apply(original, copy, this);
        return copy;
    }
}
