namespace Marrowvale.Learning.Sdk;

/// <summary>Asks for a password reset.</summary>
public sealed class BrindleResetPassAPIBody
{
    public string? email;
}
