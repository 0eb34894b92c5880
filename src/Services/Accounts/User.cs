namespace Marrowvale.Services.Accounts;

/// <summary>A family's account. It has no password until a parent sets one.</summary>
internal sealed record User(
    int Id,
    string Email,
    string? PasswordHash,
    string Language,
    string Locale,
    int Terms,
    string Collection,
    string SdkVersion,
    DateTimeOffset Created
)
{
    /// <summary>Always whole: the client overwrites its stored id and address from every such answer.</summary>
    public object ToAnswer() =>
        new
        {
            Id,
            Email,
            IdLimit = 0,
            IdType = 0,
            Language,
            EmailVerification = "",
            TermsConfirmed = Terms,
            OnBoardingCollectionId = Collection,
            ChurnCollectionId = "",
            SDKVersion = SdkVersion,
            CreateDate = Created.UtcDateTime,
            Locale,
            IsEmailUnsubscribed = false,
            EmailAccessCode = "",
        };
}
