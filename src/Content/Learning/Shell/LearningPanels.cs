namespace Marrowvale.Content.Learning;

/// <summary>Where the shell finds the four groups of screens in the catalog.</summary>
public static class LearningPanels
{
    /// <summary>Made without a parent, so its root is a canvas; the same goes for registration and questions.</summary>
    public const string Onboarding = "Brindle/Panels/Onboarding";
    public const string Registration = "Brindle/Panels/Registration";
    public const string QuestionsMath = "Brindle/Panels/QuestionsMath";

    /// <summary>Made under "MenuPanels" on the shell's own canvas.</summary>
    public const string MainMenu = "Brindle/Panels/MainMenuPanelsLandscape";
}
