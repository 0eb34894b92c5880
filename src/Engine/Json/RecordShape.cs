using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json.Serialization;

namespace Marrowvale.Engine.Json;

/// <summary>What a type looks like in JSON: a list, a map, or a record with its keys in written order.</summary>
internal sealed class RecordShape
{
    [ProcessWide]
    private static readonly ConcurrentDictionary<Type, RecordShape> Known = new();

    private readonly Type _type;
    private readonly Dictionary<string, FieldInfo> _byKey = [];
    private readonly Dictionary<string, FieldInfo> _byKeyInAnyCase = new(StringComparer.OrdinalIgnoreCase);

    private RecordShape(Type type)
    {
        _type = type;
        MapValue = ArgumentsOf(type, typeof(IDictionary<,>))?[1];
        IsMap = MapValue != null || typeof(IDictionary).IsAssignableFrom(type);
        IsList = !IsMap && type != typeof(string) && typeof(IEnumerable).IsAssignableFrom(type);
        Element = IsList ? ArgumentsOf(type, typeof(IEnumerable<>))?[0] : null;
        Fields = [.. FieldsOf(type).Select(field => (KeyOf(field), field))];
        foreach (var (key, field) in Fields)
        {
            _byKey[key] = field;
            _byKeyInAnyCase.TryAdd(key, field);
        }
    }

    public bool IsList { get; }
    public bool IsMap { get; }

    /// <summary>The declared type of a list's elements; null when the list is untyped.</summary>
    public Type? Element { get; }

    /// <summary>The declared type of a map's values; null when the map is untyped.</summary>
    public Type? MapValue { get; }

    public (string Key, FieldInfo Field)[] Fields { get; }

    public static RecordShape Of(Type type) => Known.GetOrAdd(type, static type => new RecordShape(type));

    public FieldInfo? Find(string key, bool inAnyCase) =>
        _byKey.GetValueOrDefault(key) ?? (inAnyCase ? _byKeyInAnyCase.GetValueOrDefault(key) : null);

    /// <summary>A record as its constructor leaves it, or a blank one when every constructor takes arguments.</summary>
    public object Create()
    {
        const BindingFlags AnyInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return _type.GetConstructor(AnyInstance, Type.EmptyTypes)?.Invoke(null)
            ?? System.Runtime.CompilerServices.RuntimeHelpers.GetUninitializedObject(_type);
    }

    private static IEnumerable<FieldInfo> FieldsOf(Type? type)
    {
        const BindingFlags OwnPublic = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
        return type == null
            ? []
            : FieldsOf(type.BaseType)
                .Concat(type.GetFields(OwnPublic).Where(IsData).OrderBy(field => field.MetadataToken));
    }

    private static bool IsData(FieldInfo field) =>
        !field.IsDefined(typeof(JsonIgnoreAttribute))
        && !typeof(Delegate).IsAssignableFrom(field.FieldType)
        && !typeof(Identified).IsAssignableFrom(field.FieldType);

    private static string KeyOf(FieldInfo field) =>
        field.DeclaringType?.Namespace == typeof(Vec3).Namespace ? field.Name.ToLowerInvariant() : field.Name;

    private static Type[]? ArgumentsOf(Type type, Type genericInterface) =>
        type.GetInterfaces()
            .Prepend(type)
            .FirstOrDefault(face => face.IsGenericType && face.GetGenericTypeDefinition() == genericInterface)
            ?.GetGenericArguments();
}
