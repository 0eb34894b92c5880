using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Shell.BrindlePlayerPrefs;

namespace Brindle.OnBoarding;

/// <summary>What the family has chosen so far, as stored, and what follows from it.</summary>
internal static class OnboardingChoices
{
    public const string FallbackAge = "4";

    /// <summary>Older children are not offered pre-school.</summary>
    public const int OldestPreschooler = 5;

    private const string TrialSection = "Trial";
    private const string SkipKey = "Onboarding_Trial_SkipScreen";

    public static string AgeText => GetStringPrefs(BrindleConstants.SELECTEAGE);

    public static int Age => AgeText.AsWholeNumber() ?? FallbackAge.ToWholeNumber();

    public static bool IsPreschoolAge => Age <= OldestPreschooler;

    public static string Interests => GetStringPrefs(OnBoardingPageSpecific.SelectedInterest);

    public static string SubjectLabel => GetStringPrefs(OnBoardingPageSpecific.SelectedSubject);

    public static string SubjectIdentifier => GetStringPrefs(BrindleConstants.GENERIC_SUBJECT);

    public static Subject.SubjectType SubjectType => Subject.GetSubjectType(SubjectIdentifier);

    /// <summary>Whether the server wants older children to go past the subject page.</summary>
    public static bool MaySkipSubjects
    {
        get
        {
            var sdk = Facade;
            return sdk.HasLocalizeKey(SkipKey)
                && sdk.GetBoolValueFromDynamicJson(DynamicOnBoardingConstant.ONBOARDING, TrialSection, SkipKey);
        }
    }
}
