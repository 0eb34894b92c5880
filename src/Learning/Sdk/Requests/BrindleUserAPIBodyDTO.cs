namespace Marrowvale.Learning.Sdk;

/// <summary>Signs a family up.</summary>
public sealed class BrindleUserAPIBodyDTO
{
    public string? email;
    public string? language;
    public string? locale;
    public string? game;
    public string? sdk_version;
    public int terms_confirmed;
    public string? onboarding_collection_id;
}
