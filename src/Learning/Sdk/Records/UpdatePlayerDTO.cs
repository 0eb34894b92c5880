namespace Brindle.Core.Entities.DTO;

/// <summary>Tells the legacy service about a changed player.</summary>
public sealed class UpdatePlayerDTO
{
    public string? username;
    public string? userId;
    public string? playerId;
    public int avatarIndex;
    public string? avatarName;
    public string? SDKVersion;
    public string? gender;
    public int grade;
    public string? language;
    public string? subject;
    public string? mobileVersion;
    public string? deviceId;
    public string? token;
    public string? defaultSubtopicId;
    public string? game;
    public string? timeZone;
    public string? deviceModel;
}
