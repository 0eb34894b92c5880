using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;
using static Brindle.OnBoarding.DynamicOnBoardingConstant;

namespace Brindle.OnBoarding;

/// <summary>Asks what a young child should learn. For an older one it can skip itself.</summary>
public sealed class DynamicOnBoardingSubject : ChoicePage
{
    private const string ScreenName = BrindleScreenNames.SelectSubjectScreen;
    private const int OldestCheckedAge = 4;

    public UiImage downloadedImage = null!;

    public string SelectedSubject { get; set; } = "";

    protected override EventName ScrollEvent => EventName.PickSubject_scroll;

    private bool HasValidChoice =>
        OnboardingChoices.SubjectLabel != ""
        && !instantiatedGO.Exists(item =>
            !item.IsActiveSelf && IdentifierOf(item) == OnboardingChoices.SubjectIdentifier
        );

    public override void TotalSubjectFetch(string data)
    {
        InstantiateTemplateObject();
        ShowSubjectData();
        OnScrollAction += OnScrollCallBack;
    }

    public override void InstantiateTemplateObject()
    {
        var subjects = Facade
            .AvailableSubjects()
            .Zip(Facade.AvailableSubjectsIdentifier(), Facade.AvailableSubjectsImagesURL());
        foreach (var (name, identifier, picture) in subjects)
        {
            var item = AddItem(name, picture);
            item.subjectIdentifier = identifier;
            item.Join(scrollView.Get<UiToggleGroup>());
            Manager.subjectsCached.Add(item.Node);
            instantiatedGO.Add(item.Node);
        }
        ShowLoginText(BrindleDynamicJsonKeys.Onboarding_Subjects_LoginText);
    }

    public void ShowSubjectData() => PicturesOf(SUBJECTS).ForEach(picture => Download(picture, downloadedImage));

    public void HandleSubjectToShow()
    {
        if (instantiatedGO.Count > 0 && OnboardingChoices.AgeText.AsWholeNumber() is null)
        {
            BrindlePlayerPrefs.SavePrefs(BrindleConstants.SELECTEAGE, OnboardingChoices.FallbackAge);
        }
        foreach (var item in instantiatedGO)
        {
            if (OnboardingChoices.IsPreschoolAge)
            {
                item.SetActive(true);
            }
            else if (Subject.GetSubjectType(IdentifierOf(item)) == Subject.SubjectType.PreSchool)
            {
                item.SetActive(false);
            }
            else if (OnboardingChoices.MaySkipSubjects)
            {
                BrindlePlayerPrefs.SavePrefs(BrindleConstants.GENERIC_SUBJECT, nameof(Subject.SubjectType.Math));
                OnClickContinueButton();
            }
        }
    }

    public override void OnClickContinueButton()
    {
        if (OnboardingChoices.Age <= OldestCheckedAge && !OnboardingChoices.MaySkipSubjects && !HasValidChoice)
        {
            RefuseChoice(BrindleDynamicJsonKeys.Account_Player_KEY_SELECT_SUBJECT);
            return;
        }
        LastSavedOnBoardingScreen(panelName);
        LogOnboardingFrom(
            ScreenName,
            EventName.PickSubject_continue,
            new() { [BrindleEventParameters.selected_subject] = OnboardingChoices.SubjectType.ToString() }
        );
        Turn(SUBJECTS, SIGNUPEMAIL, EventName.EnterEmail_reached);
    }

    public override void OnClickBackButton()
    {
        LogOnboardingFrom(ScreenName, EventName.PickSubject_back);
        Turn(SUBJECTS, INTEREST, EventName.Interests_reached);
    }

    private static string IdentifierOf(Node item) => item.Get<OnBoardingPageSpecific>()!.subjectIdentifier;
}
