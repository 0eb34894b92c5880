namespace Brindle.Core;

/// <summary>One level of a topic in the maths hub.</summary>
public struct Level
{
    public int LevelNumber;
    public int Stars;
    public List<SubtopicStatistic>? SubtopicStats;
    public bool Interactable;
}
