namespace Brindle.Core.Entities.DTO;

/// <summary>Asks the legacy service for a password-reset e-mail.</summary>
public sealed class ResetPasswordDTO
{
    public string? email;
    public string? language;
}
