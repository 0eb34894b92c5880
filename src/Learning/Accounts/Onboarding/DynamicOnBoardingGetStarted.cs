using Marrowvale.Learning.Accounts;
using static Brindle.OnBoarding.DynamicOnBoardingConstant;

namespace Brindle.OnBoarding;

/// <summary>The first page: pictures of what the game offers, one after another.</summary>
public sealed class DynamicOnBoardingGetStarted : DynamicOnBoardingPanels
{
    public BrindleCarousel carousel = null!;
    public List<Node> instantiatedGO = [];

    public static DynamicOnBoardingGetStarted? Current => Instance.OrNull() as DynamicOnBoardingGetStarted;

    public override void OnCreate()
    {
        if (Instance == null)
        {
            Instance = this;
            base.OnCreate();
        }
    }

    public override void GetStartedFetch(string data) => InstantiateTemplateObject();

    public override void OnClickContinue() => OnClickContinueButton();

    public override void DeleteTemplates(bool value)
    {
        base.DeleteTemplates(value);
        DestroyAll(instantiatedGO);
    }

    public void InstantiateTemplateObject()
    {
        DestroyAll(carousel.screens);
        var keys = Facade.OnboardingKey(ONBOARDING, GETSTARTEDTEXT);
        foreach (var (index, picture) in PicturesOf(GETSTARTEDTEXT).Index())
        {
            var item = AddItem(Facade.LocalizeText(keys.ElementAtOrDefault(index) ?? ""), picture).Node;
            instantiatedGO.Add(item);
            carousel.screens.Add(item);
        }
        ShowLoginText(BrindleDynamicJsonKeys.Onboarding_GetStarted_LoginText);
    }

    public void OnClickContinueButton()
    {
        LogOnboardingFrom(BrindleScreenNames.GetStartedScreen, EventName.GetStarted_btnClk);
        LastSavedOnBoardingScreen(panelName);
        Turn(GETSTARTED, PICKGRADE, EventName.AgeScreen_Reached);
    }

    public void Startcorousel() => carousel.Startcorousel();

    public void Stopcorousel() => carousel.Stopcorousel();
}
