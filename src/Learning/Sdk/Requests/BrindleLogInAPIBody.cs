namespace Marrowvale.Learning.Sdk;

/// <summary>Signs in with a password or a pass key.</summary>
public sealed class BrindleLogInAPIBody
{
    public string? email;
    public string? password;
}
