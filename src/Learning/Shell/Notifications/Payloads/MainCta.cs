namespace Marrowvale.Learning.Shell;

/// <summary>Where an action of a push notification leads.</summary>
public sealed class MainCta
{
    public string? ctaId;
    public string? deeplink;
}
