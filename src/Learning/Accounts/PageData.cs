namespace Marrowvale.Learning.Accounts;

/// <summary>The choices on one onboarding page.</summary>
public sealed class PageData
{
    public List<PanelScreen> Data = [];
}
