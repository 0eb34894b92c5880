using System.Reflection;

namespace Brindle.Core.JsonTools;

/// <summary>Turns a record into the key-to-value table that a legacy request carries.</summary>
public sealed class JsonHelper
{
    private const BindingFlags OwnFields = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    /// <summary>The record's own fields, then the inherited ones; fields without a value are left out.</summary>
    public JsonTable ToHashtable<T>(T item)
    {
        JsonTable table = [];
        for (var type = item?.GetType(); type != null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(OwnFields))
            {
                if (field.GetValue(item) is { } value)
                {
                    table.TryAdd(field.Name, HoldsMany(field.FieldType) ? ToArrayList(value as IEnumerable) : value);
                }
            }
        }

        return table;
    }

    public List<object?> ToArrayList(IEnumerable? list) => [.. list?.Cast<object?>().Select(ToHashtable) ?? []];

    private static bool HoldsMany(Type type) => type.IsArray || type == typeof(IList) || type.IsGenericType;
}
