namespace Brindle.Core.Entities.NumberNook;

/// <summary>The maths hub's topics.</summary>
public sealed class NumbernookDTO
{
    public List<Data>? data;
}
