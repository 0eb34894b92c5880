namespace Marrowvale.Learning.Sdk;

/// <summary>Asks for questions by subject and grade.</summary>
public sealed class BrindleQuestAPIBody
{
    public string? subject;
    public int grade;
    public string? language;
}
