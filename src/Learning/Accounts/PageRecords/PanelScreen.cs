namespace Marrowvale.Learning.Accounts;

/// <summary>One choice on an onboarding page.</summary>
public sealed class PanelScreen
{
    public PageDataLanguages? languages;
    public int interestid;
    public int subjectId;
}
