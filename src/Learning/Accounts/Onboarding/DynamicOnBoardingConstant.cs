namespace Brindle.OnBoarding;

/// <summary>The names of the onboarding pages and of their sections in the server's texts.</summary>
public static class DynamicOnBoardingConstant
{
    public const string GETSTARTED = "GetStarted";
    public const string GETSTARTEDTEXT = "GetStartedText";
    public const string PICKGRADE = "PickGrade";
    public const string INTEREST = "Interest";
    public const string SUBJECTS = "Subjects";
    public const string SIGNUPEMAIL = "SignUpEmail";
    public const string SIGNUPEMAILTEXT = "SignUpEmailText";
    public const string ENTERNAME = "EnterName";
    public const string ONBOARDING = "Onboarding";

    /// <summary>The stored setting that names the page to resume at.</summary>
    public const string SAVEDONBOARDINGPANEL = "SavedOnBoardingPanel";
    public const string GETSTARTED_60 = "GetStarted_60";
    public const string AGE_60 = "Age";
    public const string INTERRUPT = "Interrupt";
    public const string CAROUSEL = "Carousel";
    public const string GROWNUP = "GrownUp";
    public const string SELECTAGE = "SelectAge";
}
