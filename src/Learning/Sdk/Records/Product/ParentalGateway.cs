namespace Brindle.Core.Entities.Product;

/// <summary>The grown-ups gate's challenge: two targets and an instruction.</summary>
public sealed class ParentalGateway
{
    public int X;
    public int Y;
    public string? text;
}
