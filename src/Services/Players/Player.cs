/*
 * Carries a player's stored state as an immutable record and derives from it the current subtopic
 * and the answer sent to the client. Changes are copies made with "with", and none is kept until
 * PlayerStore.Save writes it.
 */
using Marrowvale.Services.Questions;

namespace Marrowvale.Services.Players;

/// <summary>One child of a family, and how far they have come.</summary>
internal sealed record Player(int Id, int UserId, DateTimeOffset Created)
{
    public const string Maths = "math";
    public const string Preschool = "preschool";

    public required string Nickname { get; init; }
    public required string Gender { get; init; }
    public required int Grade { get; init; }
    public required string Subject { get; init; }
    public required string AvatarName { get; init; }
    public required int AvatarIndex { get; init; }
    public required string Language { get; init; }
    public required int QuestionsPerRun { get; init; }
    public required string Interests { get; init; }
    public required string SubtopicId { get; init; }
    public required int RightInSubtopic { get; init; }

    /// <summary>At the first of their grade while the stored one is another's, which a change back finds again.</summary>
    public Subtopic Subtopic =>
        Curriculum.Find(SubtopicId) is { } found && found.Grade == Grade ? found : Curriculum.Of(Grade)[0];

    /// <summary>
    /// Unknown or empty text is not refused but counts as maths: " PreSchool " gives "preschool",
    /// "art" gives "math".
    /// </summary>
    public static string SubjectOf(string text) =>
        text.Trim().Equals(Preschool, StringComparison.OrdinalIgnoreCase) ? Preschool : Maths;

    /// <summary>
    /// The count restarts because it belongs to the subtopic being left.
    /// </summary>
    public Player At(Subtopic subtopic) => this with { SubtopicId = subtopic.Id, RightInSubtopic = 0 };

    /// <summary>
    /// The property names become the JSON keys as they stand, so renaming one changes what the
    /// client receives. Level counts from one: Sequence 0 is shown as 1.
    /// </summary>
    public object ToAnswer() =>
        new
        {
            Id,
            Nickname,
            IdUser = UserId,
            Gender,
            Grade,
            Subject,
            AvatarName,
            AvatarIndex,
            Level = Subtopic.Sequence + 1,
            QuestionPerSession = QuestionsPerRun,
            CreatedDate = Created.UtcDateTime,
            Language,
        };
}
