namespace Marrowvale.Learning.Sdk;

/// <summary>Asks for the questions of a subtopic.</summary>
public sealed class BrindleFetchQuestAPIBody
{
    public string? subtopic_id;
}
