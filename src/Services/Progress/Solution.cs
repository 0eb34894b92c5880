namespace Marrowvale.Services.Progress;

/// <summary>One answered question, as the game reported it.</summary>
/// <param name="Attempts">The wrong tries before the end.</param>
public sealed record Solution(
    int PlayerId,
    string QuestionId,
    string SubtopicId,
    string Subject,
    bool IsRight,
    int Attempts,
    double Seconds
);
