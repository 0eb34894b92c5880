namespace Marrowvale.Learning.Sdk;

/// <summary>Changes the maths hub's topic.</summary>
public sealed class BrindleSelectedNumbernookTopicAPIBody
{
    public string? language;
    public int grade;
    public string? subject;
    public string? operation;
}
