namespace Marrowvale.Learning.Accounts;

/// <summary>Three pages that show a guest what an account brings.</summary>
public sealed class BrindleBenefitsSignup : AccountComponent
{
    public static BrindleBenefitsSignup Instance = null!;

    private Node _benefitsScreenOne = null!;
    private Node _benefitsScreenTwo = null!;
    private Node _benefitsScreenThree = null!;

    public static void ShowScreenOne()
    {
        if (Instance != null)
        {
            Instance.Node.MakeLastSibling();
            Instance.ShowOnly(Instance._benefitsScreenOne);
        }
    }

    public override void OnCreate()
    {
        if (Claim(ref Instance))
        {
            var pages = Node["BenefitsOfSignup"];
            _benefitsScreenOne = pages["ScreenShot1"];
            _benefitsScreenTwo = pages["ScreenShot2"];
            _benefitsScreenThree = pages["ScreenShot3"];
        }
    }

    public void ShowScreenTwo() => ShowOnly(_benefitsScreenTwo);

    public void ShowScreenThree() => ShowOnly(_benefitsScreenThree);

    public void HideScreens() => ShowOnly(null);

    private void ShowOnly(Node? shown)
    {
        foreach (var page in new[] { _benefitsScreenOne, _benefitsScreenTwo, _benefitsScreenThree })
        {
            page.SetActive(page == shown);
        }
    }
}
