using Marrowvale.Learning.Accounts;
using static Brindle.OnBoarding.DynamicOnBoardingConstant;

namespace Brindle.OnBoarding;

/// <summary>Asks what the child likes; at least one thing must be ticked.</summary>
public sealed class DynamicOnBoardingSelectInterest : ChoicePage
{
    private const string ScreenName = BrindleScreenNames.SelectInterestScreen;

    protected override EventName ScrollEvent => EventName.Interests_scroll;

    public override void PlayerInterestFetch(string data)
    {
        InstantiateTemplateObject();
        OnScrollAction += OnScrollCallBack;
    }

    public override void InstantiateTemplateObject()
    {
        foreach (
            var (picture, name, id) in Facade
                .InterestImagesUrl()
                .Zip(Facade.InterestDisplayNames(), Facade.InterestIDS())
        )
        {
            var item = AddItem(name, picture);
            item.Id = id;
            instantiatedGO.Add(item.Node);
            if (Facade.IsDefaultInterest(id) && OnboardingChoices.Interests == "")
            {
                item.Tick();
            }
        }
        ShowLoginText(BrindleDynamicJsonKeys.Onboarding_Interest_LoginText);
    }

    public override void OnClickContinueButton()
    {
        if (OnboardingChoices.Interests == "")
        {
            RefuseChoice(BrindleDynamicJsonKeys.Account_Player_KEY_SELECT_INTEREST);
            return;
        }
        LastSavedOnBoardingScreen(panelName);
        LogOnboardingFrom(
            ScreenName,
            EventName.Interests_continueClk,
            new() { [BrindleEventParameters.selected_interest] = OnboardingChoices.Interests }
        );
        foreach (var page in Turn(INTEREST, SUBJECTS).OfType<DynamicOnBoardingSubject>())
        {
            page.HandleSubjectToShow();
            SuggestSubject();
        }
    }

    public override void OnClickBackButton()
    {
        LogOnboardingFrom(ScreenName, EventName.Interests_backClk);
        Turn(INTEREST, PICKGRADE, EventName.AgeScreen_Reached);
    }

    private static void SuggestSubject()
    {
        if (OnboardingChoices.SubjectLabel != "" && OnboardingChoices.SubjectIdentifier != "")
        {
            return;
        }
        Manager.ByDefaultSubject();
        if (OnboardingChoices.IsPreschoolAge)
        {
            LogOnboardingFrom(ScreenName, EventName.PickSubject_reached);
        }
    }
}
