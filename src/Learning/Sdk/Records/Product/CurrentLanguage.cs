namespace Brindle.Core.Entities.Product;

/// <summary>The services' language for the device's locale.</summary>
public sealed class CurrentLanguage
{
    public string? language;
}
