/*
 * Plain data for one traced character; the ids are strings here, unlike the int id of the
 * player-editing bodies.
 */
namespace Marrowvale.Learning.Sdk;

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
