namespace Brindle.Core.Entities.Questions;

/// <summary>The wording shared by the questions of a batch, and which visual hint goes with it.</summary>
public sealed class Template40
{
    public object? vhNum;
    public string? text;
    public string? tag;
    public string? id;
    public string? audio;
}
