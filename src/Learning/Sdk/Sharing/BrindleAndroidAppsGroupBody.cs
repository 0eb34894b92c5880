namespace Marrowvale.Learning.Sdk;

/// <summary>What this game writes to the account file that the publisher's apps share.</summary>
public sealed class BrindleAndroidAppsGroupBody
{
    public string? email;
    public string? password;
    public string? refreshToken;
    public string? authToken;
    public string? gameName;
    public string? lastTimeUpdated;
    public bool signout;
}
