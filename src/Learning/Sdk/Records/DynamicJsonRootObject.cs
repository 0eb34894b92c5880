namespace Brindle.Core.Entities.Product;

/// <summary>One section of the texts, pictures and switches that the server sends.</summary>
public sealed class DynamicJsonRootObject
{
    public string? Type;
    public string? SubType;
    public List<DynamicJsonKeyValue>? Data;
}

/// <summary>One text, picture or switch that the server sends; the facade works out its kind.</summary>
public sealed class DynamicJsonKeyValue
{
    public string? Key;
    public object? Value;
    public object? MetaData;
    public ObjectVariableType type;
}

/// <summary>The kind of a value that the server sends.</summary>
public enum ObjectVariableType
{
    DEFAULT = 0,
    INT = 1,
    FLOAT = 2,
    DOUBLE = 3,
    STRING = 4,
    STRING_URL_IMAGE = 5,
    STRING_URL_VIDEO = 6,
    BOOL = 7,
    ARRAY = 8,
}

/// <summary>An extra text and colour attached to a server value.</summary>
public sealed class MetadataObjects
{
    public string? Key;
    public string? Value;
    public string? Color;
}

/// <summary>The extras attached to one server value.</summary>
public sealed class RootMetaDataObjects
{
    public List<MetadataObjects>? metadataObjects;
}
