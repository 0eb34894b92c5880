using System.Globalization;
using System.Text.Json;

namespace Marrowvale.Engine.Json;

/// <summary>Fills records from JSON. Only declared types are ever created, whatever the text names.</summary>
internal sealed class RecordReader(bool lenient)
{
    public static RecordReader Exact => new(lenient: false);
    public static RecordReader Lenient => new(lenient: true);

    public object Read(string text, Type type) =>
        JsonText.Read(text, root => ValueOf(root, type)) ?? throw new JsonException($"The text holds no {type.Name}.");

    private object? ValueOf(JsonElement element, Type declared)
    {
        var type = Nullable.GetUnderlyingType(declared) ?? declared;
        if (element.ValueKind == JsonValueKind.Null || type == typeof(object))
        {
            return UntypedJson.ValueOf(element);
        }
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
        var elements = Array.CreateInstance(elementType, array.GetArrayLength());
        var index = 0;
        foreach (var element in array.EnumerateArray())
        {
            elements.SetValue(ValueOf(element, elementType), index++);
        }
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
        var record = shape.Create();
        foreach (var member in table.EnumerateObject())
        {
            if (
                shape.Find(member.Name, inAnyCase: lenient) is { } field
                && Fills(field.FieldType)
                && ValueOf(member.Value, field.FieldType) is { } value
            )
            {
                field.SetValue(record, value);
            }
        }
        return record;
    }

    private bool Fills(Type type) => lenient || (type != typeof(DateTime) && !RecordShape.Of(type).IsMap);
}
