/*
 * Holds one answered question and its steps as plain public fields without checks; strings and
 * subquestions start as null and numbers as 0, and the lower-case id comes from ADbObject.
 */
namespace Brindle.Core.Entities.Statistic;

/// <summary>One answered question in the legacy report form.</summary>
public sealed class StatItem : ADbObject
{
    public bool isDynamicTime;
    public string? SDKVersion;
    public string? subtopicId;
    public string? playerId;
    public string? questionId;
    public double date;
    public string? mode;
    public int grade;
    public int answer;
    public string? subject;
    public string? platform;
    public string? game;
    public float answertime;
    public int attempts;
    public bool hasBeenSaved;
    public SubquestionStatItem[]? subquestions;
    public string? sessionId;
}
