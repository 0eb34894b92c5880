namespace Brindle.Core.Entities;

/// <summary>How far a child has come in one tracing set: letters or numbers.</summary>
public sealed class TracingProgressionObject
{
    public string? Subject;
    public string? SubSubject;
    public string? LastSubmitted;
    public Dictionary<string, Played>? Played;
}

/// <summary>The state of one letter or number in the tracing activity.</summary>
public sealed class Played
{
    public bool locked;
    public int count;
    public string? mainAudioClip;
    public string? phoneticClip;
    public string? letterObjClip;
    public string? imageName;
    public string? objectName;
}

/// <summary>The subtopic that a child is working on.</summary>
public sealed class CurrentSubtopicID
{
    public string? Subtopic;
    public string? topic;
    public string? subtopic_name;
}

/// <summary>One step of the path through the subtopics.</summary>
public sealed class QuestionProgressionItem
{
    public string? subtopic_id;
    public string? name;
    public int level;
    public int grade;
    public string? subject;
    public int sequence;
    public string? language;
}

/// <summary>The path through the subtopics for one grade and subject.</summary>
public sealed class QuestionProgressionList
{
    public List<QuestionProgressionItem>? questionprogressionlist;
}
