namespace Brindle.Core.Entities;

/// <summary>The family's account, as the profile, sign-in and sign-up answers give it.</summary>
public sealed class User40
{
    public int Id;
    public string? Email;
    public int IdLimit;
    public int IdType;
    public string? Language;
    public string? EmailVerification;
    public int TermsConfirmed;
    public string? OnBoardingCollectionId;
    public string? ChurnCollectionId;
    public string? SDKVersion;
    public DateTime CreateDate;
    public string? Locale;
    public bool IsEmailUnsubscribed;
    public string? EmailAccessCode;
}
