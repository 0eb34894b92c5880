namespace Marrowvale.Learning.Accounts;

/// <summary>A mark on an interest that each tap shows or hides.</summary>
public sealed class BrindleSelectInterest : Component
{
    public void OnInterestClick() => Node.SetActive(!Node.IsActiveSelf);
}
