/*
 * Lists the screen names that events can carry as plain text. Each value is its own identifier
 * through nameof, so renaming a constant also changes the text in the events. The type holds no
 * current screen and no history; the code that sends an event has to choose the name.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>The screens that an analytics event can name as the previous one.</summary>
public static class BrindleScreenNames
{
    public const string AppLaunched = nameof(AppLaunched);
    public const string LocalSplashScreen = nameof(LocalSplashScreen);
    public const string DownloadedSplashScreen = nameof(DownloadedSplashScreen);
    public const string BrindleAndroidPermissionPopUp = nameof(BrindleAndroidPermissionPopUp);
    public const string AndroidNativePermissionPopUp = nameof(AndroidNativePermissionPopUp);
    /// <summary>
    /// The value has exactly this spelling. A change to the identifier would start a new name in
    /// the events, apart from those already recorded.
    /// </summary>
    public const string BrindleAndroidermissionDontAskScreen = nameof(BrindleAndroidermissionDontAskScreen);
    public const string GameForceUpdateScreen = nameof(GameForceUpdateScreen);
    public const string GetStartedScreen = nameof(GetStartedScreen);
    public const string AgeSelection = nameof(AgeSelection);
    public const string SelectInterestScreen = nameof(SelectInterestScreen);
    public const string SelectSubjectScreen = nameof(SelectSubjectScreen);
    public const string EnterEmailScreen = nameof(EnterEmailScreen);
    public const string TermsConditionScreen = nameof(TermsConditionScreen);
    public const string LoginScreen = nameof(LoginScreen);
    public const string LoginVIAOTPScreen = nameof(LoginVIAOTPScreen);
    public const string EnterOTPScreen = nameof(EnterOTPScreen);
    public const string ChangePasswordScreen = nameof(ChangePasswordScreen);
    public const string ParentalControlScreen = nameof(ParentalControlScreen);
    public const string AvatarScreen = nameof(AvatarScreen);
    public const string AddPlayerScreen = nameof(AddPlayerScreen);
    public const string EditPlayerScreen = nameof(EditPlayerScreen);
    public const string SelectPlayerScreen = nameof(SelectPlayerScreen);
    public const string ParentChangePlayerScreen = nameof(ParentChangePlayerScreen);
    /// <summary>
    /// This text is also the beginning of "HomeScreenParent", so compare whole names; a prefix test
    /// would mix the two screens.
    /// </summary>
    public const string HomeScreen = nameof(HomeScreen);
    public const string HomeScreenParent = nameof(HomeScreenParent);
    public const string FaqScreen = nameof(FaqScreen);
    public const string SignoutScreen = nameof(SignoutScreen);
    public const string NumberNookScreen = nameof(NumberNookScreen);
    public const string RecommendationContentScreen = nameof(RecommendationContentScreen);
    public const string VideoContentScreen = nameof(VideoContentScreen);
    public const string TracingMainScreen = nameof(TracingMainScreen);
    public const string BrindleQuestionScreen = nameof(BrindleQuestionScreen);
    /// <summary>
    /// The underscore is part of the value, unlike in the other names.
    /// </summary>
    public const string In_GameScreen = nameof(In_GameScreen);
}
