namespace Brindle.Core.Entities.Product;

/// <summary>One section of the texts, pictures and switches that the server sends.</summary>
public sealed class DynamicJsonRootObject
{
    public string? Type;
    public string? SubType;
    public List<DynamicJsonKeyValue>? Data;
}
