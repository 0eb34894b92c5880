namespace Marrowvale.Learning.Sdk;

/// <summary>Adds a player to the account.</summary>
public sealed class BrindlePlayerCreateBody
{
    public string? nickname;
    public string? gender;
    public int grade;
    public string? subject;
    public string? avatar_name;
    public int avatar_index;
    public int level;
    public string? os_version;
    public string? language;
    public string? game;
    public string? device_id;
    public string? device_model;
    public string? time_zone;
    public string? sdk_version;
}
