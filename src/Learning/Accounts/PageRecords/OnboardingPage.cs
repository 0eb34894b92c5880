using Brindle.UI;

namespace Marrowvale.Learning.Accounts;

/// <summary>A page that carries its own data, under an id.</summary>
public sealed class OnboardingPage
{
    public string Id { get; set; } = "";
    public OnboardingPageSettings? OnboardingPageSettings { get; set; }
}
