namespace Marrowvale.Learning.Sdk;

/// <summary>Changes a player's current subtopic.</summary>
public sealed class BrindlePlayerChangeSubtopicAPIBody
{
    public int id;
    public string? subtopic_id;
}
