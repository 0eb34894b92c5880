namespace Marrowvale.Learning.Accounts;

/// <summary>A mark on a subject that each tap shows or hides.</summary>
public sealed class BrindleSelectSubject : Component
{
    public void OnSubjectClick() => Node.SetActive(!Node.IsActiveSelf);
}
