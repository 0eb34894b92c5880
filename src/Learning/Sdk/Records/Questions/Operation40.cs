namespace Brindle.Core.Entities.Questions;

/// <summary>The topic of an older batch.</summary>
public sealed class Operation40
{
    public int stOrder;
    public string? name;
}
