namespace Brindle.Core.Entities.Product;

/// <summary>The ages to choose from.</summary>
public sealed class AgeList
{
    public List<string>? age;
}
