using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

/// <summary>The panel that tells a grown-up what is stored, and asks them to agree.</summary>
public sealed class BrindleTerms : AccountComponent
{
    public static BrindleTerms Instance = null!;

    public Node _termsPanel = null!;
    public Node _acceptButton = null!;
    public Node _declineButton = null!;

    private Action? _acceptTerms;
    private Action? _declineTerms;

    public override void OnCreate() => Claim(ref Instance);

    public void ShowTermsPanel(Action? acceptTerms = null, Action? declineTerms = null)
    {
        _termsPanel.SetActive(true);
        _acceptTerms = acceptTerms;
        _declineTerms = declineTerms;
        _acceptButton.SetActive(declineTerms != null);
        _declineButton.SetActive(declineTerms != null);
    }

    public void AcceptTerms()
    {
        _termsPanel.SetActive(false);
        if (_acceptTerms != null)
        {
            _acceptTerms();
            return;
        }
        BrindlePlayerPrefs.SavePrefs(SdkKeys.TermsAccepted, 1);
        StoredSettings.Learning.Save();
    }

    public void DeclineTerms()
    {
        _termsPanel.SetActive(false);
        _declineTerms?.Invoke();
    }

    /// <summary>Shows the terms once more if they were neither accepted nor skipped.</summary>
    public void CheckTerms()
    {
        if (StoredSettings.Learning.GetInt(SdkKeys.TermsAccepted, 1) == 0 && !Controller.HasSkipped())
        {
            ShowTermsPanel();
        }
    }
}
