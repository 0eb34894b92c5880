using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;
using static Brindle.OnBoarding.DynamicOnBoardingConstant;
using static Marrowvale.Learning.Shell.BrindlePlayerPrefs;

namespace Brindle.OnBoarding;

/// <summary>Asks for the child's age, from which the grade follows.</summary>
public sealed class DynamicOnBoardingPickGrade : ChoicePage
{
    public UiLabel defaultAge = null!;
    public UiImage downloadedImage = null!;
    public UiLabel? headerText;
    public UiLabel? bodyText;
    public BrindleScrollSnap brindleScrollSnap = null!;
    public UiScrollBar? SelectAgeSCrollview;

    protected override EventName ScrollEvent => EventName.PickGrade_scroll;

    public override void GradeDataFetch(string data)
    {
        InstantiateTemplateObject();
        ShowGradeData();
        OnScrollAction += OnScrollCallBack;
    }

    public override void InstantiateTemplateObject()
    {
        foreach (var age in Facade.AvailableAgeString())
        {
            var item = AddItem(age);
            item.intGrade = item.Get<PositionFinder>()!.currentAge = age.AsWholeNumber() ?? 0;
            instantiatedGO.Add(item.Node);
        }
        ShowLoginText(BrindleDynamicJsonKeys.Onboarding_Age_60_LoginText);
        SetStartingAge();
    }

    public void ShowGradeData() => PicturesOf(AGE_60).ForEach(picture => Download(picture, downloadedImage));

    /// <summary>Shows an age without storing it.</summary>
    public void SetAge(string age)
    {
        defaultAge.Text = age;
        brindleScrollSnap.setDefaultAge(age.ToWholeNumber());
        if (GetIntPrefs(BrindleConstants.SELECTEDGRADENO) == 0)
        {
            SavePrefs(BrindleConstants.SELECTEDGRADENO, Family.GetGrade(age));
        }
    }

    public override void OnClickContinueButton()
    {
        if (OnboardingChoices.AgeText == "")
        {
            SavePrefs(BrindleConstants.SELECTEDGRADENO, SchoolGrades.Preschool);
            SavePrefs(BrindleConstants.SELECTEAGE, OnboardingChoices.FallbackAge);
        }
        DeleteKey(OnBoardingPageSpecific.SelectedSubject);
        SavePrefs(BrindleConstants.AGECONTINUE, 1);
        LastSavedOnBoardingScreen(panelName);
        var age = string.Concat(OnboardingChoices.AgeText.Split('\t', '\n', '\r'));
        LogOnboardingFrom(
            BrindleScreenNames.AgeSelection,
            EventName.AgeScreen_Continue_btn_clk,
            new() { [BrindleEventParameters.selected_age] = age }
        );
        Turn(PICKGRADE, INTEREST, EventName.Interests_reached);
    }

    public override void OnClickBackButton()
    {
        LogOnboardingFrom(BrindleScreenNames.AgeSelection, EventName.AgeScreen_back_btn_clk);
        Turn(PICKGRADE, GETSTARTED, EventName.GetStarted_reached);
        DynamicOnBoardingGetStarted.Current?.Startcorousel();
    }

    /// <summary>The age wheel has been opened (true) or confirmed (false).</summary>
    public void AgeSelectPanelContinue(bool value)
    {
        LogOnboarding(value ? EventName.AgeScreen_Sel_btn_clk : EventName.AgeScreen_AgeSelected_cont_btn_clk);
        LastSavedOnBoardingScreen(PICKGRADE);
    }

    public void AlreadyHaveAccountClicked() => LogOnboarding(EventName.AgeScreen_Login_btn_clk);

    private void SetStartingAge()
    {
        try
        {
            var usual = Facade.GetDefaultAge();
            SetAge(OnboardingChoices.AgeText is { Length: > 0 } stored ? stored : usual);
        }
        catch (Exception failure) when (failure is InvalidOperationException or FormatException)
        {
            SetAge(OnboardingChoices.FallbackAge);
        }
    }
}
