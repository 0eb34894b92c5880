/*
 * Turns the player creator's request into checked values and lays them over a player. From throws
 * a refusal for input it cannot accept, so ApplyTo can copy without checking again.
 */
using Marrowvale.Services.Questions;

namespace Marrowvale.Services.Players;

/// <summary>What the player creator sends, checked in full before anything is stored.</summary>
internal sealed record Profile(
    string Nickname,
    string Gender,
    int Grade,
    string Subject,
    string AvatarName,
    int AvatarIndex
)
{
    private const int LongestName = 40;

    public static Profile From(Call call)
    {
        var gender = call.Text("gender").Trim().ToLowerInvariant();
        var profile = new Profile(
            call.Text("nickname").Trim(),
            gender is "male" or "female" ? gender : "unknown",
            call.Number("grade"),
            Player.SubjectOf(call.Text("subject")),
            call.Text("avatar_name"),
            call.Number("avatar_index", 0)
        );
        // The name is already trimmed, so one of only spaces has length 0 and is refused; 40
        // characters pass, 41 do not.
        if (profile.Nickname.Length is 0 or > LongestName)
        {
            throw Refusal.Because("Error_BadName");
        }
        return Curriculum.Grades.Contains(profile.Grade) && profile.AvatarIndex >= 0
            ? profile
            : throw Refusal.Malformed();
    }

    /// <summary>
    /// A new grade clears the count but leaves SubtopicId, so returning to the old grade finds the
    /// old subtopic with a count of 0.
    /// </summary>
    public Player ApplyTo(Player player) =>
        player with
        {
            Nickname = Nickname,
            Gender = Gender,
            Grade = Grade,
            Subject = Subject,
            AvatarName = AvatarName,
            AvatarIndex = AvatarIndex,
            RightInSubtopic = player.Grade == Grade ? player.RightInSubtopic : 0,
        };
}
