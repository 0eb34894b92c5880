namespace Marrowvale.Learning.Shell;

/// <summary>Says what is wrong with something that was typed or chosen while signing up or in.</summary>
public sealed class BrindleErrorPopUpOnboarding : Component
{
    public Node parent = null!;
    public UiLabel errortext = null!;

    public void SetText(string text) => errortext.Text = text;

    public void ShowPanel() => HandlePanel(true);

    public void ClosePanel() => HandlePanel(false);

    public void HandlePanel(bool active) => parent.SetActive(active);
}
