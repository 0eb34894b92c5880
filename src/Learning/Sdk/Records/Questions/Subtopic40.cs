namespace Brindle.Core.Entities.Questions;

/// <summary>The subtopic of an older batch.</summary>
public sealed class Subtopic40
{
    public int stOrder;
    public string? name;
}
