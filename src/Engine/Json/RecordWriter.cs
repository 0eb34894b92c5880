/*
 * Writes an object graph to the JSON writer by recursion. Write settles the type, then sends null
 * to WriteAbsent, simple values to TryWritePlain and the rest to WriteCompound, whose lists, maps
 * and records call Write again for their parts. Absent values become empty texts, lists, maps or
 * blank records where possible, and _openRecords keeps those blank records from nesting without
 * end.
 */
using System.Globalization;
using System.Text.Json;

namespace Marrowvale.Engine.Json;

/// <summary>Writes one value by its declared type.</summary>
internal sealed class RecordWriter(Utf8JsonWriter json)
{
    /// <summary>
    /// The types of the records being written, from the outermost to the current one.
    /// </summary>
    private readonly Stack<Type> _openRecords = new();

    public void Write(object? value, Type declared)
    {
        // Only object and interfaces give way to the actual class. A field declared as a base
        // class writes just the base's fields, even when it holds a subclass.
        var type = value != null && (declared == typeof(object) || declared.IsInterface) ? value.GetType() : declared;
        if (value == null)
        {
            WriteAbsent(type);
        }
        else if (!TryWritePlain(value))
        {
            WriteCompound(value, type);
        }
    }

    private bool TryWritePlain(object value)
    {
        switch (value)
        {
            case string or char:
                json.WriteStringValue(value.ToString());
                return true;
            case bool flag:
                json.WriteBooleanValue(flag);
                return true;
            // Floats are not widened to double, which would turn 0.1 into 0.10000000149011612.
            case float number when float.IsFinite(number):
                json.WriteNumberValue(number);
                return true;
            case double number when double.IsFinite(number):
                json.WriteNumberValue(number);
                return true;
            // The text reads back, since RecordReader parses "NaN" or "Infinity" for a float or
            // double field.
            case float or double:
                // JSON has no number for these, and one bad coordinate must not cost the whole save.
                json.WriteStringValue(Convert.ToString(value, CultureInfo.InvariantCulture));
                return true;
            case DateTime moment:
                json.WriteStringValue(moment);
                return true;
            // Decimal holds the full range of long and ulong exactly. Enums go out as numbers,
            // which Enum.Parse accepts on reading.
            case Enum or int or uint or long or ulong or short or ushort or byte or sbyte or decimal:
                json.WriteNumberValue(Convert.ToDecimal(value, CultureInfo.InvariantCulture));
                return true;
            default:
                return false;
        }
    }

    private void WriteAbsent(Type type)
    {
        var shape = RecordShape.Of(type);
        if (type == typeof(string))
        {
            json.WriteStringValue("");
        }
        else if (shape.IsList)
        {
            WriteList(Array.Empty<object>(), shape);
        }
        else if (shape.IsMap)
        {
            WriteMap(new Hashtable(), shape);
        }
        else if (type == typeof(object) || type.IsValueType || type.IsAbstract || _openRecords.Contains(type))
        {
            // Covers an empty nullable, a class that cannot be created, and a type already open: a
            // Node whose Next is a null Node would otherwise hold blank Nodes forever.
            json.WriteNullValue();
        }
        else
        {
            // Null fields of the blank record come back through WriteAbsent, so blanks nest until
            // a type repeats.
            WriteRecord(shape.Create(), type);
        }
    }

    private void WriteCompound(object value, Type type)
    {
        // Maps are tested first because an IDictionary is also an IEnumerable.
        switch (value)
        {
            case IDictionary map:
                WriteMap(map, RecordShape.Of(type));
                break;
            case IEnumerable list:
                WriteList(list, RecordShape.Of(type));
                break;
            default:
                // A boxed nullable is its plain value, so the fields must come from the underlying
                // type.
                WriteRecord(value, Nullable.GetUnderlyingType(type) ?? type);
                break;
        }
    }

    private void WriteList(IEnumerable list, RecordShape shape)
    {
        json.WriteStartArray();
        foreach (var element in list)
        {
            Write(element, shape.Element ?? typeof(object));
        }
        json.WriteEndArray();
    }

    private void WriteMap(IDictionary map, RecordShape shape)
    {
        json.WriteStartObject();
        foreach (DictionaryEntry entry in map)
        {
            json.WritePropertyName(Convert.ToString(entry.Key, CultureInfo.InvariantCulture) ?? "");
            Write(entry.Value, shape.MapValue ?? typeof(object));
        }
        json.WriteEndObject();
    }

    private void WriteRecord(object record, Type type)
    {
        _openRecords.Push(type);
        json.WriteStartObject();
        foreach (var (key, field) in RecordShape.Of(type).Fields)
        {
            json.WritePropertyName(key);
            Write(field.GetValue(record), field.FieldType);
        }
        json.WriteEndObject();
        // Popping lets a sibling field of the same type still be written as a blank record.
        _openRecords.Pop();
    }
}
