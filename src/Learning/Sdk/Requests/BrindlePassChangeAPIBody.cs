namespace Marrowvale.Learning.Sdk;

/// <summary>Changes the account's password.</summary>
public sealed class BrindlePassChangeAPIBody
{
    public string? newPassword;
    public string? oldPassword;
}
