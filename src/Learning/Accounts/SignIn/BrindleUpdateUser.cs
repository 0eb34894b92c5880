/*
 * Upgrades a guest account through one panel and explains the benefits of doing so on three pages.
 * SignupUser lowers a finished flag, covers the screen and sends both fields to the server;
 * FinishedUpdatingUser, handed over as the last callback, raises the flag, tells the statistics
 * screen to go on and hides the panel. Other code follows progress through the static flag
 * methods. Both components keep a static Instance claimed in OnCreate, and their static show
 * methods do nothing until one exists.
 */
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

/// <summary>Turns a guest into an account with an address and a password, before the statistics are shown.</summary>
public sealed class BrindleUpdateUser : AccountComponent
{
    public static BrindleUpdateUser Instance = null!;

    private Node _updateUserPanel = null!;
    private UiInputField _emailField = null!;
    private UiInputField _passwordField = null!;
    private UiButton _signupButton = null!;
    private bool _loading;
    /// <summary>
    /// Starts true because no update is pending until SignupUser runs.
    /// </summary>
    private bool _finishedUpdatingUser = true;

    public static void ShowScreen()
    {
        if (Instance != null)
        {
            Instance.Node.MakeLastSibling();
            Instance._updateUserPanel.SetActive(true);
        }
    }

    /// <summary>
    /// Without an instance nothing can be pending, so the answer is true and a caller waiting for
    /// it isn't held up.
    /// </summary>
    public static bool GetFinishedUpdatingUser() => Instance == null || Instance._finishedUpdatingUser;

    public static void SetFinishedUpdatingUser(bool state) => Instance.OrNull()?._finishedUpdatingUser = state;

    public override void OnCreate()
    {
        // Only the component that wins the claim looks up its panel and fields; in a refused one
        // they stay null.
        if (!Claim(ref Instance))
        {
            return;
        }
        _updateUserPanel = Node["UpdateUserPanel"];
        _emailField = _updateUserPanel["EmailField"].Get<UiInputField>()!;
        _passwordField = _updateUserPanel["PasswordField"].Get<UiInputField>()!;
        _signupButton = _updateUserPanel["RegisterButton"].Get<UiButton>()!;
    }

    public void HideScreen()
    {
        _updateUserPanel.SetActive(false);
        BrindleStatistics.Instance.BackToNumbernook();
    }

    public void SignupUser()
    {
        // Lowered before the request goes out, so that even an immediate callback leaves the flag
        // true.
        _finishedUpdatingUser = false;
        Overlay.ToggleWorkingScreen(true);
        UserInterface.GetInstance.SignupUpdate(
            _emailField.Text,
            _passwordField.Text,
            BrindleConstants.LOCALE_WITHOUT_FALLBACK,
            termsConfirmed: true,
            BrindleErrorHandler.OnUpdateUserInfo,
            BrindleErrorHandler.OnUpdateUserError,
            FinishedUpdatingUser
        );
    }

    /// <summary>
    /// The button doesn't watch _loading, so its state has to be worked out again after each
    /// change.
    /// </summary>
    public void SetLoading(bool state)
    {
        _loading = state;
        EnableButtons();
    }

    /// <summary>
    /// Needs to run whenever either field changes. An address with an empty password, or both
    /// filled while loading, leaves the button off.
    /// </summary>
    public void EnableButtons() =>
        _signupButton.Interactable = !_loading && _emailField.Text != "" && _passwordField.Text != "";

    public void FinishedUpdatingUser()
    {
        // The flag goes up before the statistics continue, so code that asks for it during that
        // call already gets true.
        SetFinishedUpdatingUser(true);
        BrindleStatistics.Instance.FinishedDownloadingStats();
        _updateUserPanel.SetActive(false);
    }

    public void ShowSignupBenefits() => BrindleBenefitsSignup.ShowScreenOne();
}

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

    /// <summary>
    /// Compares each page with the wanted one, so at most one stays visible: page two switches one
    /// and three off. Null equals none of them, which is how HideScreens closes them all.
    /// </summary>
    private void ShowOnly(Node? shown)
    {
        foreach (var page in new[] { _benefitsScreenOne, _benefitsScreenTwo, _benefitsScreenThree })
        {
            page.SetActive(page == shown);
        }
    }
}
