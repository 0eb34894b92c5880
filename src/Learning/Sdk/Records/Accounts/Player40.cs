namespace Brindle.Core.Entities;

/// <summary>One child of the account, as the player service gives it.</summary>
public sealed class Player40
{
    public int Id;
    public string? Nickname;
    public int IdUser;
    public string? Gender;
    public int Grade;
    public string? Subject;
    public string? AvatarName;
    public int AvatarIndex;
    public int Level;
    public int QuestionPerSession;
    public DateTime CreatedDate;
    public string? Language;
}
