namespace Marrowvale.Learning.Accounts;

/// <summary>Lets a label of the grown-ups' screens be given the key of a server text.</summary>
public sealed class BrindleGrownUPDynamicText : Component
{
    public void UpdateText(string key) => Get<LocaliseText>()!.Text = Facade.LocalizeText(key);
}
