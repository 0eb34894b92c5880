namespace Marrowvale.Learning.Shell;

/// <summary>One of the actions that a push notification offers.</summary>
public sealed class CtaList
{
    public MainCta? mainCta;
}
