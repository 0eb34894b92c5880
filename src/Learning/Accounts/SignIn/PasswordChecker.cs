/*
 * Lets a signed-in user choose a new password, typed twice. The save button wakes once both fields
 * hold text; ChangePasswordClick then checks length before equality, and only a password that
 * passes both is sent. UserPassChange sends it with the stored tokens and gives itself to the
 * failure handler as the action to repeat. Success leaves through ChangePswdExit, which empties
 * the fields, and then confirms the change.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

/// <summary>The screen on which a signed-in grown-up sets a new password.</summary>
public sealed class PasswordChecker : AccountComponent
{
    /// <summary>
    /// Both limits are allowed values: 6 and 15 characters pass, 5 and 16 are refused.
    /// </summary>
    private const int Shortest = 6;
    private const int Longest = 15;

    /// <summary>Never read: an account from the onboarding has no password yet.</summary>
    public UiInputField? currentPassword;
    public UiInputField newPassword = null!;
    public UiInputField re_enterNewPassword = null!;
    public UiButton saveButton = null!;
    public Node ChangePasswordScreen = null!;

    public void EnableChangePasswordScreen()
    {
        Controller.previousScreen = BrindleScreenNames.HomeScreenParent;
        Report(EventName.ChangePassword_Btn_Clk);
        ChangePasswordScreen.SetActive(true);
        Report(EventName.ChangePassword_Screen_Reached);
        Controller.previousScreen = BrindleScreenNames.ChangePasswordScreen;
    }

    /// <summary>
    /// Checks only that both fields are filled. Length and equality wait for the click, where a
    /// popup can explain the refusal.
    /// </summary>
    public void ValueChangeCheck() =>
        saveButton.Interactable = newPassword.Text != "" && re_enterNewPassword.Text != "";

    public void ChangePasswordClick()
    {
        if (newPassword.Text.Length is < Shortest or > Longest)
        {
            Report(EventName.ChangePassword_Length_PopUp);
            EngineLog.Error("New Password length must be between 6-15 characters.");
            Tell(
                "Generic_PasswordChange_PasswordLengthError",
                () => Report(EventName.ChangePassword_Length_PopUp_Ok_Clk)
            );
        }
        else if (newPassword.Text != re_enterNewPassword.Text)
        {
            Report(EventName.ChangePassword_Mismatch_PopUp);
            EngineLog.Error("New password does not matches with Re-enter New Password");
            Tell(
                "Generic_PasswordChange_PasswordDoesNotMatch",
                () => Report(EventName.ChangePassword_Mismatch_PopUp_Ok_Clk)
            );
        }
        else
        {
            // Shown here and not in UserPassChange, so a repeated attempt doesn't switch the
            // overlay on again.
            Overlay.ToggleWorkingScreen(true);
            UserPassChange();
        }
    }

    public void ChangePswdExit()
    {
        newPassword.Text = re_enterNewPassword.Text = "";
        // The fields were just emptied, so this turns the save button off for the next visit.
        ValueChangeCheck();
        ChangePasswordScreen.SetActive(false);
        Report(EventName.ChangePassword_Close_Btn_Clk);
        Report(EventName.HomeScreen_parentsReached);
    }

    /// <summary>
    /// Reads the tokens and the field anew on each run, so a repeat after a renewal sends the
    /// current tokens.
    /// </summary>
    private void UserPassChange() =>
        Facade.UserPassChange(
            new BrindlePassChangeAPIBody { newPassword = newPassword.Text },
            Family.GetAuthTokenFromAppsGroup(),
            Family.GetRefreshTokenFromAppsGroup(),
            UserPassSuccesss,
            (answer, code) => RenewOrTell(answer, code, UserPassChange)
        );

    private void UserPassSuccesss(string answer)
    {
        // The overlay must go first, so that it doesn't cover the confirmation.
        Overlay.ToggleWorkingScreen(false);
        Report(EventName.ChangePassword_Success);
        ChangePswdExit();
        Tell("Generic_PasswordChange_EmailSent");
    }
}
