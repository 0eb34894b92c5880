/*
 * Plain edit data whose numbers default to 0, so an unset grade or avatar_index looks like a
 * chosen 0.
 */
namespace Marrowvale.Learning.Sdk;

/// <summary>Edits a player.</summary>
public sealed class BrindlePlayerUpdateAPIBody
{
    public int id;
    public string? nickname;
    public string? gender;
    public int grade;
    public string? subject;
    public string? avatar_name;
    public int avatar_index;
}
