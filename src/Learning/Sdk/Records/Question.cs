namespace Brindle.Core.Entities.Questions;

/// <summary>A question ready for the older renderer.</summary>
public sealed class Question : ADbObject
{
    public string? operation;
    public int sublevel;
    public string? subtopicId;
    public string? text;
    public string? mathRep;
    public List<int>? answer;
    public List<string>? options;
    public string? tag;
    public List<SubquestionItem>? sqList;
    public List<QuestionVar>? vars;
    public string? VHName;
    public Dictionary<string, string>? varVals;
    public string? inputMethod;
    public string? audio;
    public List<string>? categoryIdQuestion;
    public List<string>? categoryIdVh;
    public string? qText;
}

/// <summary>One step of a question that is answered in parts.</summary>
public sealed class SubquestionItem
{
    public int sqnum;
    public int sqtype;
    public int answer;
    public string? sqtext;
    public string? sqAt;
    public List<string>? options;
}

/// <summary>A variable of a question's text.</summary>
public sealed class QuestionVar
{
    public string? varType;
    public int num;
}

/// <summary>The topic of an older batch.</summary>
public sealed class Operation40
{
    public int stOrder;
    public string? name;
}

/// <summary>One question of an older batch.</summary>
public sealed class QList
{
    public string? subtopicId;
    public List<string>? options;
    public string? topic;
    public string? inputMethod;
    public int id;
    public List<string>? categoryIdQuestion;
    public string? templateid;
    public List<int>? answer;
    public string? mathRep;
    public List<string>? categoryIdVh;
    public string? qtext;
    public object? varVals;
}

/// <summary>A batch of questions in the older, text-template form.</summary>
public sealed class Question40
{
    public List<Template40?>? templates;
    public int level;
    public string? questionStyle;
    public List<QList>? qList;
    public bool tutorial;
    public Operation40? operation;
    public Subtopic40? subtopic;
}

/// <summary>The wording shared by the questions of a batch, and which visual hint goes with it.</summary>
public sealed class Template40
{
    public object? vhNum;
    public string? text;
    public string? tag;
    public string? id;
    public string? audio;
}

/// <summary>The subtopic of an older batch.</summary>
public sealed class Subtopic40
{
    public int stOrder;
    public string? name;
}

/// <summary>The ways in which an older question is laid out.</summary>
public static class QuestionStyle
{
    public enum QuestionStyleType
    {
        Standalone = 0,
        Integrated = 1,
        Picture = 2,
        Birdseye = 3,
        Gridbuttons = 4,
        Colorgrid = 5,
    }
}

/// <summary>A subtopic with its topic and the style in which it is asked.</summary>
public sealed class Subtopic : ADbObject
{
    public SubtopicName? operation;
    public SubtopicName? subtopic;
    public QuestionStyle.QuestionStyleType questionStyle;
}

/// <summary>A name in the player's language and in English.</summary>
public sealed class SubtopicName
{
    public string? localisedName;
    public string? englishName;
}

/// <summary>One entry of the legacy path through the subtopics.</summary>
public sealed class Subtopic_ID : ADbObject
{
    public string? subtopic_id;
    public string? name;
    public string? sequence;
}
