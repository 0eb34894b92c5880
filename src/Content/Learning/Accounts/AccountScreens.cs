using Marrowvale.Learning.Accounts;

namespace Marrowvale.Content.Learning;

/// <summary>The account screens that lie over the main menu, and where the others are registered.</summary>
public sealed record AccountScreens(BrindlePlayerCreator Creator, BrindlePickPlayer Picker, PasswordChecker Password)
{
    /// <summary>Adds the screens to the main menu. Call it last, so that they cover the rest.</summary>
    public static AccountScreens AddTo(Node menu)
    {
        var picker = PlayerScreens.AddPicker(menu);
        var creator = PlayerScreens.AddCreator(menu, picker);
        var password = PasswordScreen.AddTo(menu);
        GuestScreens.AddTo(menu);
        return new(creator, picker, password);
    }

    internal static void Install()
    {
        Catalog.AddTemplate(LearningPanels.Onboarding, OnboardingPages.Build);
        Catalog.AddTemplate(LearningPanels.Registration, SignInScreens.Build);
    }
}
