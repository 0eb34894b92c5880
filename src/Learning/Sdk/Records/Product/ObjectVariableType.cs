namespace Brindle.Core.Entities.Product;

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
