namespace Marrowvale.Learning.Sdk.Requests;

/// <summary>Changes a player's subject.</summary>
public sealed class BrindlePlayerChangeSubjectAPIBody
{
    public int id;
    public string? subject;
}
