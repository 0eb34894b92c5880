namespace Marrowvale.Learning.Accounts.PageRecords;

/// <summary>The choices on one onboarding page.</summary>
public sealed class PageData
{
    public List<PanelScreen> Data = [];
}
