using Marrowvale.Learning.Accounts;
using static Brindle.OnBoarding.DynamicOnBoardingConstant;

namespace Brindle.OnBoarding;

/// <summary>Leads a new family through the onboarding pages, and makes their account and first player.</summary>
public sealed partial class DynamicOnBoardingManager : AccountComponent
{
    public static DynamicOnBoardingManager Instance = null!;

    public UiCanvas? canvas;
    public List<DynamicOnBoardingPanels> dynamicOnBoardingPanels = [];

    /// <summary>The ticked interests, in the order in which they were ticked.</summary>
    public List<int> interestIDS = [];
    public List<Node> subjectsCached = [];
    public string PlayersPreviousInterest = "";

    /// <summary>The middle of the age wheel. The other two mark the places above and below it.</summary>
    public Node Selector1 = null!;
    public Node Selector2 = null!;
    public Node Selector3 = null!;
    public UiButton continueAge = null!;
    public UiLabel ageContainer = null!;

    private bool onBoardingStarted;
    private string currOnBoardingScreenName = "";

    /// <summary>Set once onboarding has been resumed at a saved page.</summary>
    public bool IsOnboardingStarted
    {
        get => onBoardingStarted;
        set => onBoardingStarted = value;
    }

    public string CurrentScreenName
    {
        get => currOnBoardingScreenName;
        set => currOnBoardingScreenName = value;
    }

    public override void OnCreate() => Instance = Instance.OrNull() ?? this;

    public override void OnFirstFrame() => PlayersPreviousInterest = OnboardingChoices.Interests;

    public void ShowOnBoarding()
    {
        if (BrindleAppleInAppEvents.deepLinkActivated)
        {
            BrindleAppleInAppEvents.deepLinkActivated = false;
            LogOnboarding(EventName.OnBoardingApple_InApp);
        }
        Node.SetActive(true);
        Controller.videoUrl = Facade.OnboardingVideoURL();

        var saved = BrindlePlayerPrefs.GetStringPrefs(SAVEDONBOARDINGPANEL);
        if (saved != "")
        {
            Resume(PageNamed(saved));
            IsOnboardingStarted = true;
            return;
        }
        PageNamed(GETSTARTED)?.HandleRoot(true);
        DynamicOnBoardingGetStarted.Current?.Startcorousel();
        LogOnboarding(EventName.GetStarted_reached);
    }

    /// <summary>Shows or hides the current page.</summary>
    public void HandleOnBoardingPanel(bool value) => PageNamed(CurrentScreenName)?.HandleRoot(value);

    public void OnBoardingEvents(string eventName, EventParameters parameters) =>
        AnalyticsHandler.instance.LogOnBoardingBrindleEvent(eventName, parameters);

    public void OnBoardingEvents(string eventName) => OnBoardingEvents(eventName, []);

    /// <summary>Ticks the first subject for a child who is young enough to be asked.</summary>
    public void ByDefaultSubject()
    {
        if (subjectsCached is [var first, ..] && OnboardingChoices.IsPreschoolAge)
        {
            var item = first.Get<OnBoardingPageSpecific>()!;
            item.Tick();
            item.GetActiveToggleSubject();
        }
    }

    public void DeleteGeneratedTemplates()
    {
        foreach (var page in PagesNamed(SIGNUPEMAIL).OfType<DynamicOnBoardingEmail>())
        {
            page.OffToggleButtton();
        }
        Controller.OnBoardingCompletedAction?.Invoke(true);
    }

    public void DisableTopBanner() { }

    internal List<DynamicOnBoardingPanels> PagesNamed(string name) =>
        dynamicOnBoardingPanels.FindAll(page => page.panelName == name);

    private DynamicOnBoardingPanels? PageNamed(string name) => PagesNamed(name).FirstOrDefault();

    // The page becomes current before the subject page may skip itself, so that the page in view is the current one.
    private static void Resume(DynamicOnBoardingPanels? page)
    {
        page?.HandleRoot(true);
        page?.FillTopBar(page.panelNumber - 1);
        (page as DynamicOnBoardingGetStarted)?.Startcorousel();
        (page as DynamicOnBoardingSubject)?.HandleSubjectToShow();
    }
}
