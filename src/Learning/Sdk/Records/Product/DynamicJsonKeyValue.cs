namespace Brindle.Core.Entities.Product;

/// <summary>One text, picture or switch that the server sends; the facade works out its kind.</summary>
public sealed class DynamicJsonKeyValue
{
    public string? Key;
    public object? Value;
    public object? MetaData;
    public ObjectVariableType type;
}
