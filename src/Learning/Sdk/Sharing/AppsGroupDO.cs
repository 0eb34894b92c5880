namespace Marrowvale.Learning.Sdk;

/// <summary>What is read from the account file that the publisher's apps share.</summary>
public sealed class AppsGroupDO
{
    public string? email;
    public string? password;
    public string? refreshToken;
    public string? authToken;
    public string? gameName;
    public bool signout;
}
