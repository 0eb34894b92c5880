namespace Brindle.Core.Entities;

/// <summary>An account as the legacy service describes it.</summary>
public sealed class User : ADbObject
{
    public string? Email;
    public string? Password;
    public string? Language;
    public RegistrationStatus anonymous;

    public enum RegistrationStatus
    {
        Registered = 0,
        SkippedRegistration = 1,
    }
}
