namespace Brindle.Core.Entities;

/// <summary>What the service says after a password reset.</summary>
public sealed class ResetPasswordObj
{
    public string? Message;
}
