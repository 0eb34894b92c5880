namespace Marrowvale.Learning.Sdk;

/// <summary>Asks for a one-time sign-in code.</summary>
public sealed class BrindleOTPGenerateAPIBody
{
    public string? gameid;
    public string? email;
}
