/*
 * Builds typed objects from parsed JSON by reflection. ValueOf picks the path by declared type:
 * null and untyped values go to UntypedJson, simple types to PlainValueOf, and the rest, by their
 * RecordShape, to ListOf, MapOf or RecordOf, which call back into ValueOf for their parts. A
 * misfit travels up as an exception until a FitOf with a skipped callback catches it, and
 * otherwise fails the whole read.
 */
using System.Globalization;
using System.Text.Json;

namespace Marrowvale.Engine.Json;

/// <summary>Fills records from JSON. Only declared types are ever created, whatever the text names.</summary>
/// <param name="lenient">Keys match in any letter case, and dates and maps are read.</param>
/// <param name="skipped">Hears of each value that does not fit. It is left out, unless a whole list is lost with it.</param>
internal sealed class RecordReader(bool lenient, Action<string>? skipped = null)
{
    public static RecordReader Exact => new(lenient: false);
    public static RecordReader Lenient => new(lenient: true);

    /// <summary>
    /// ValueOf gives null for a JSON null, an abstract type or an empty text where a number was
    /// due. At the root that counts as a failure.
    /// </summary>
    public object Read(string text, Type type) =>
        JsonText.Read(text, root => ValueOf(root, type)) ?? throw new JsonException($"The text holds no {type.Name}.");

    private object? ValueOf(JsonElement element, Type declared)
    {
        // An int? is read as an int, because a boxed int can be stored in either.
        var type = Nullable.GetUnderlyingType(declared) ?? declared;
        if (element.ValueKind == JsonValueKind.Null || type == typeof(object))
        {
            return UntypedJson.ValueOf(element);
        }
        // Enums carry the type code of their underlying number, so they take this path too.
        if (Type.GetTypeCode(type) != TypeCode.Object)
        {
            return PlainValueOf(element, type);
        }
        var shape = RecordShape.Of(type);
        return shape.IsList ? ListOf(element, type, shape.Element ?? typeof(object))
            : shape.IsMap ? MapOf(element, type, shape.MapValue ?? typeof(object))
            : RecordOf(element, type, shape);
    }

    /// <summary>Servers are loose about quoting, so a number may stand for a text and a text for a number.</summary>
    private static object? PlainValueOf(JsonElement element, Type type)
    {
        var text = element.ValueKind switch
        {
            JsonValueKind.String => element.GetString()!,
            JsonValueKind.Object or JsonValueKind.Array => throw new JsonException($"Expected a {type.Name}."),
            _ => element.GetRawText(),
        };
        var invariant = CultureInfo.InvariantCulture;
        // The order of the arms matters: an empty text is a valid string but no value for other
        // types, and enums must be caught before their numeric type code. For a bool, "1" fails
        // TryParse and becomes true as a nonzero number. Whole numbers go through decimal, so
        // "1e3" fits an int as 1000, while 300 overflows a byte and counts as a misfit.
        return Type.GetTypeCode(type) switch
        {
            TypeCode.String => text,
            _ when text.Length == 0 => null,
            _ when type.IsEnum => Enum.Parse(type, text, ignoreCase: true),
            TypeCode.Boolean => bool.TryParse(text, out var flag) ? flag : double.Parse(text, invariant) != 0,
            TypeCode.DateTime => DateTime.Parse(text, invariant, DateTimeStyles.RoundtripKind),
            TypeCode.Single or TypeCode.Double or TypeCode.Char => Convert.ChangeType(text, type, invariant),
            _ => Convert.ChangeType(decimal.Parse(text, NumberStyles.Float, invariant), type, invariant),
        };
    }

    private object ListOf(JsonElement array, Type type, Type elementType)
    {
        // Without a callback, nulls keep their place; with one, they are dropped along with the
        // misfits. So [1, "", 3] as int[] gives 1, 0, 3 in the first case and 1, 3 in the second.
        // An element that is no array throws here, outside FitOf.
        var values = skipped is null
            ? array.EnumerateArray().Select(element => ValueOf(element, elementType)).ToArray()
            : array.EnumerateArray().Select(element => FitOf(element, elementType)).Where(fit => fit != null).ToArray();
        var elements = Array.CreateInstance(elementType, values.Length);
        for (var i = 0; i < values.Length; i++)
        {
            // Storing null in an array of a value type leaves that type's default there.
            elements.SetValue(values[i], i);
        }
        // A concrete list type needs a constructor that accepts the array, as List<T> has.
        var listType = type.IsInterface ? typeof(List<>).MakeGenericType(elementType) : type;
        return type.IsArray ? elements : Activator.CreateInstance(listType, [elements])!;
    }

    private IDictionary MapOf(JsonElement table, Type type, Type valueType)
    {
        var mapType = type.IsInterface ? typeof(Dictionary<,>).MakeGenericType(typeof(string), valueType) : type;
        var keyType = mapType.GenericTypeArguments.FirstOrDefault() ?? typeof(string);
        var map = (IDictionary)Activator.CreateInstance(mapType)!;
        foreach (var member in table.EnumerateObject())
        {
            // JSON keys are texts, so a map keyed by int turns "7" into 7. When a key repeats, the
            // last value wins.
            var key = Convert.ChangeType(member.Name, keyType, CultureInfo.InvariantCulture);
            map[key] = ValueOf(member.Value, valueType);
        }
        return map;
    }

    private object? RecordOf(JsonElement table, Type type, RecordShape shape)
    {
        if (type.IsAbstract)
        {
            return null;
        }
        // Missing keys keep what the constructor set. A struct stays boxed in this variable, so
        // SetValue changes the box that is returned.
        var record = shape.Create();
        foreach (var member in table.EnumerateObject())
        {
            // A list field bypasses FitOf, so a value that is no array fails the enclosing record
            // instead of leaving the list silently unfilled. Null from either branch leaves the
            // field as it was created.
            if (
                shape.Find(member.Name, inAnyCase: lenient) is { } field
                && Fills(field.FieldType)
                && (
                    IsList(field.FieldType)
                        ? ValueOf(member.Value, field.FieldType)
                        : FitOf(member.Value, field.FieldType)
                )
                    is { } value
            )
            {
                field.SetValue(record, value);
            }
        }
        return record;
    }

    /// <summary>The value, or null for one that is left out.</summary>
    private object? FitOf(JsonElement element, Type type)
    {
        try
        {
            return ValueOf(element, type);
        }
        catch (Exception failure) when (skipped != null && JsonText.IsMisfit(failure))
        {
            skipped(failure.Message);
            return null;
        }
    }

    private static bool IsList(Type type) => Type.GetTypeCode(type) == TypeCode.Object && RecordShape.Of(type).IsList;

    private bool Fills(Type type) => lenient || (type != typeof(DateTime) && !RecordShape.Of(type).IsMap);
}
