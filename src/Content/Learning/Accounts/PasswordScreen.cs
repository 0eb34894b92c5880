/*
 * Builds the layer where a new password is typed twice and wires it to the PasswordChecker that it
 * adds there. The checker is handed the sheet, the save button and both fields, and its own
 * methods answer the clicks and edits.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using static Marrowvale.Content.Learning.AccountParts;

namespace Marrowvale.Content.Learning;

/// <summary>Setting a password. There is no field for the current one, since nothing would read it.</summary>
internal static class PasswordScreen
{
    public static PasswordChecker AddTo(Node menu)
    {
        var screen = menu.AddLayer("PasswordChange").Node.Add<PasswordChecker>();
        var page = screen.ChangePasswordScreen = screen.AddSheet(
            "ChangePasswordScreen",
            "Account_Password_Title",
            "Padlock"
        );
        page.AddCloseButton().OnClick(screen.ChangePswdExit);
        page.AddLabel("Rule", Key("Account_Password_Rule"), FormWidth, 150).At(FormX, 210);
        // This must be assigned before the first AddEntry call, because the local function reads
        // screen.saveButton when it runs. The button starts disabled, and an edit in either field
        // runs ValueChangeCheck.
        screen.saveButton = page.AddPillButton("Save", Key("Account_Generic_Save"), width: FormWidth, icon: Icon.Tick)
            .At(FormX, -300)
            .OnClick(screen.ChangePasswordClick)
            .Set(save => save.Interactable = false);
        screen.newPassword = AddEntry("NewPassword", "Account_Password_New", 50);
        screen.re_enterNewPassword = AddEntry("RepeatPassword", "Account_Password_Again", -110);
        return screen;

        UiInputField AddEntry(string name, string hint, float y) =>
            page.AddPasswordField(name, hint).At(FormX, y).OnEdit(screen.ValueChangeCheck).Submits(screen.saveButton);
    }
}
