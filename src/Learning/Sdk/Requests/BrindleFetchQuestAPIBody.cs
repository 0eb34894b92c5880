namespace Marrowvale.Learning.Sdk;

/// <summary>Asks for the questions of a subtopic.</summary>
public sealed class BrindleFetchQuestAPIBody
{
    public string? subtopic_id;
}

/// <summary>Asks for the maths hub's topics.</summary>
public sealed class BrindleNumberNookAPIBody
{
    public string? language;
    public int grade;
    public string? subject;
}

/// <summary>Reports one traced letter or number.</summary>
public sealed class BrindlePreschoolSubmitSolutionAPIBody
{
    public string? subject;
    public string? sub_subject;
    public string? character;
    public string? player_id;
    public string? user_id;
    public string? game_id;
    public string? language;
}

/// <summary>Asks for questions by subject and grade.</summary>
public sealed class BrindleQuestAPIBody
{
    public string? subject;
    public int grade;
    public string? language;
}

/// <summary>Changes the maths hub's topic.</summary>
public sealed class BrindleSelectedNumbernookTopicAPIBody
{
    public string? language;
    public int grade;
    public string? subject;
    public string? operation;
}

/// <summary>Reports one answered question; its answer is 1 when right and 0 when wrong.</summary>
public sealed class BrindleSubmitSolutionAPIBody
{
    public string? player_id;
    public string? question_id;
    public string? subtopic_id;
    public string? topic_id;
    public string? foundational_subtopic;
    public int grade;
    public string? language;
    public string? subject;
    public int subtopic_sequence;
    public string? difficulty_level;
    public string? mode;
    public int attempts;
    public string? sdk_version;
    public string? session_id;
    public string? category;
    public string? platform;
    public float answer_time;
    public int answer;
    public string? game;
    public int task_count;
    public int question_sequence;
}

/// <summary>Asks for the path through the subtopics.</summary>
public sealed class BrindleSubtopicProgressAPIBody
{
    public string? subject;
    public int grade;
    public string? language;
}

/// <summary>Asks how far a player has come in tracing.</summary>
public sealed class BrindleTracingProgressionAPIBody
{
    public string? subject;
    public string? playerID;
}
