/*
 * Carries one answer with its place in the path and its timing, as plain fields that the caller
 * must fill.
 */
namespace Marrowvale.Learning.Sdk;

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
    /// <summary>
    /// Defaults to 0, which means wrong, so a right answer must be set to 1 explicitly.
    /// </summary>
    public int answer;
    public string? game;
    public int task_count;
    public int question_sequence;
}
