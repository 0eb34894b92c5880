namespace Brindle.Core;

/// <summary>One level of a topic in the maths hub.</summary>
public struct Level
{
    public int LevelNumber;
    public int Stars;
    public List<SubtopicStatistic>? SubtopicStats;
    public bool Interactable;
}

/// <summary>The levels that belong to one grade.</summary>
public sealed class LevelRange : ADbObject
{
    public int Grade;
    public int LevelStart;
    public int LevelEnd;
}

/// <summary>One topic in the maths hub, and how much of it is done.</summary>
public struct Operation
{
    public string? LocalisedName;
    public string? EnglishName;
    public int LevelsCovered;
    public int LevelsTotal;
}
