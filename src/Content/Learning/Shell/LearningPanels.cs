namespace Marrowvale.Content.Learning;

/// <summary>Where the shell finds the four groups of screens in the catalog.</summary>
public static class LearningPanels
{
    /// <summary>Onboarding, registration and questions are made without a parent, so they bring a canvas.</summary>
    public const string Onboarding = "Brindle/Panels/Onboarding";
    public const string Registration = "Brindle/Panels/Registration";
    public const string QuestionsMath = "Brindle/Panels/QuestionsMath";

    /// <summary>The main menu is made under "MenuPanels" on the shell's own canvas.</summary>
    public const string MainMenu = "Brindle/Panels/MainMenuPanelsLandscape";
}
