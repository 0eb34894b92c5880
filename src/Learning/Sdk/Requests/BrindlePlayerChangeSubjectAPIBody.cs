namespace Marrowvale.Learning.Sdk;

/// <summary>Changes a player's subject.</summary>
public sealed class BrindlePlayerChangeSubjectAPIBody
{
    public int id;
    public string? subject;
}
