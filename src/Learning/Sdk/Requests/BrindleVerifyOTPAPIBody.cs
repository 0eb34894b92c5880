namespace Marrowvale.Learning.Sdk;

/// <summary>Signs in with a one-time code.</summary>
public sealed class BrindleVerifyOTPAPIBody
{
    public string? gameid;
    public string? email;
    public string? otp;
}
