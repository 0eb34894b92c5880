/*
 * Adds the guest's sign-up sheet and three sheets about its benefits to the menu. The sign-up's
 * link asks its screen to show the benefits, whose continue buttons then lead from the first sheet
 * to the second, to the third and out. The sheets come hidden from AddSheet, and nothing here
 * shows them: that is left to BrindleUpdateUser and BrindleBenefitsSignup.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using static Marrowvale.Content.Learning.AccountParts;

namespace Marrowvale.Content.Learning;

/// <summary>The sign-up that a guest is offered before the statistics, and three pages on what it brings.</summary>
internal static class GuestScreens
{
    public static void AddTo(Node menu)
    {
        AddSignUp(menu.AddLayer("UpdateUser").Node.Add<BrindleUpdateUser>());

        var benefits = menu.AddLayer("Benefits").Node.Add<BrindleBenefitsSignup>();
        var pages = benefits.AddLayer("BenefitsOfSignup");
        (string Picture, Action Next)[] steps =
        [
            ("Chart", benefits.ShowScreenTwo),
            ("Friends", benefits.ShowScreenThree),
            ("House", benefits.HideScreens),
        ];
        // The index counts from 0 but the names from 1, so the first step makes ScreenShot1 with
        // the text key ending in Text1. Each step holds the action that leaves its own page, which
        // is why the first one calls ShowScreenTwo.
        foreach (var (index, (picture, next)) in steps.Index())
        {
            var page = pages.AddSheet($"ScreenShot{index + 1}", "Account_Guest_Why", picture);
            page.AddCloseButton().OnClick(benefits.HideScreens);
            page.AddLabel("Text", Key($"Onboarding_SignUpEmailText_Text{index + 1}"), FormWidth, 320, 68)
                .Bolded()
                .At(FormX, 60);
            page.AddPillButton("Next", Key("Account_Generic_Continue"), width: 600, icon: Icon.Right)
                .At(FormX, -260)
                .OnClick(next);
        }
    }

    private static void AddSignUp(BrindleUpdateUser screen)
    {
        var page = screen.AddSheet("UpdateUserPanel", "Onboarding_Pages_EmailHeading", "Chart");
        page.AddCloseButton().OnClick(screen.HideScreen);
        // The button is made before the fields because both need it for their enter key. It starts
        // disabled, and enter does nothing while it stays so. Each edit of either field calls
        // EnableButtons to look again.
        var go = page.AddPillButton("RegisterButton", Key("Onboarding_Pages_Create"), width: FormWidth, icon: Icon.Tick)
            .At(FormX, -160)
            .OnClick(screen.SignupUser)
            .Set(button => button.Interactable = false);
        page.AddEmailField("EmailField", tidy: null).At(FormX, 180).OnEdit(screen.EnableButtons).Submits(go);
        page.AddPasswordField("PasswordField", "Account_SignIn_Password")
            .At(FormX, 20)
            .OnEdit(screen.EnableButtons)
            .Submits(go);
        page.AddLinkButton("Why", Key("Account_Guest_Why"), FormWidth)
            .At(FormX, -320)
            .OnClick(screen.ShowSignupBenefits);
    }
}
