using Marrowvale.Learning.Accounts;
using static Brindle.OnBoarding.DynamicOnBoardingConstant;

namespace Brindle.OnBoarding;

/// <summary>A page of the onboarding. It stays active above its hidden root, and so is built before it is shown.</summary>
public class DynamicOnBoardingPanels : AccountComponent
{
    protected const float ErrorSeconds = 2;
    private const float ScrolledFar = 0.8f;
    private const int PictureVersion = 1;

    public int panelNumber;
    public string panelName = "";
    public int gradeNO;

    /// <summary>The parent of the items that the page builds.</summary>
    public Node scrollView = null!;
    public Template templateGO = null!;
    public Node? errorObject;
    public Node parentGO = null!;
    public UiScrollView? scrollViewRect;
    public Action? OnScrollAction;
    public UiLabel? alreadyHaveAccount;
    public UiButton? loginBtn;

    /// <summary>The get-started page.</summary>
    public static DynamicOnBoardingPanels? Instance { get; set; }

    protected static DynamicOnBoardingManager Manager => DynamicOnBoardingManager.Instance;

    private (string Screen, EventName Event)? LoginAnalytics =>
        panelName switch
        {
            GETSTARTED => (BrindleScreenNames.GetStartedScreen, EventName.GetStarted_alreadyRegisteredClk),
            PICKGRADE => (BrindleScreenNames.AgeSelection, EventName.AgeScreen_Login_btn_clk),
            INTEREST => (BrindleScreenNames.SelectInterestScreen, EventName.InterestScreen_login_btn_clk),
            SUBJECTS => (BrindleScreenNames.SelectSubjectScreen, EventName.SubjectScreen_Login_btn_clk),
            SIGNUPEMAIL => (BrindleScreenNames.EnterEmailScreen, EventName.EnterEmail_Login_btn_clk),
            _ => null,
        };

    public override void OnCreate()
    {
        scrollViewRect?.Changed.Add(ScrollReactCallBack);
        loginBtn = alreadyHaveAccount?.Node.Parent?.Get<UiButton>();
        loginBtn?.Clicked.Add(ShowLogin);
    }

    public override void OnActivate()
    {
        Controller.GetStartedFetch += GetStartedFetch;
        Controller.GradeDataFetch += GradeDataFetch;
        Controller.PlayerInterestFetch += PlayerInterestFetch;
        Controller.TotalSubjectFetch += TotalSubjectFetch;
        Controller.SignupEmailData += EmailScreenData;
        Controller.OnBoardingCompletedAction += DeleteTemplates;
    }

    public override void OnDeactivate()
    {
        // At quit the shell may go first.
        if (Controller == null)
        {
            return;
        }
        Controller.GetStartedFetch -= GetStartedFetch;
        Controller.GradeDataFetch -= GradeDataFetch;
        Controller.PlayerInterestFetch -= PlayerInterestFetch;
        Controller.TotalSubjectFetch -= TotalSubjectFetch;
        Controller.SignupEmailData -= EmailScreenData;
        Controller.OnBoardingCompletedAction -= DeleteTemplates;
    }

    public virtual void ShowLogin()
    {
        if (LoginAnalytics is var (screen, name))
        {
            LogOnboardingFrom(screen, name);
        }
        Controller.ShowLogin();
    }

    public virtual void ScrollReactCallBack(Vec2 position)
    {
        if (scrollViewRect != null && (Controller.IsPortraitMode ? position.Y : position.X) > ScrolledFar)
        {
            OnScrollAction?.Invoke();
        }
    }

    public virtual void DeleteTemplates(bool value) => DestroyAll(Manager.subjectsCached);

    public virtual void HideErrorGo() => errorObject?.SetActive(false);

    public virtual void GetStartedFetch(string data) { }

    public virtual void GradeDataFetch(string data) { }

    public virtual void PlayerInterestFetch(string data) { }

    public virtual void TotalSubjectFetch(string data) { }

    public virtual void EmailScreenData(string data) { }

    public virtual void OnClickContinue() { }

    public virtual void OnClickBack() { }

    public virtual void HandleTopBanner(bool value) { }

    public virtual void FillTopBar(int panelNO) { }

    public virtual void LastSavedOnBoardingScreen(string panelName) =>
        BrindlePlayerPrefs.SavePrefs(SAVEDONBOARDINGPANEL, panelName);

    /// <summary>Makes this the current page, also when it is hidden: that is the page to come back to.</summary>
    public void HandleScreens(Node root, bool value)
    {
        root.SetActive(value);
        Manager.CurrentScreenName = panelName;
    }

    public void HandlePanel(bool value) => parentGO.SetActive(value);

    public void ShowErrorGO()
    {
        errorObject?.SetActive(true);
        CallLater(HideErrorGo, ErrorSeconds);
    }

    internal void HandleRoot(bool value) => HandleScreens(parentGO, value);

    protected static void DestroyAll(List<Node> items)
    {
        items.ForEach(item => item.Destroy());
        items.Clear();
    }

    protected static void Download(string url, UiImage? image) =>
        BrindleDownloadHandler.instance.LoadImage(
            url,
            PictureVersion,
            texture => Controller.AssignScreenImagesOnBoarding(image, texture)
        );

    protected static List<string> PicturesOf(string section) => Facade.OnboardingImagesURL(ONBOARDING, section);

    protected static void Refuse(string key) => Controller.ShowErrorPopUp(Facade.LocalizeText(key));

    protected OnBoardingPageSpecific AddItem(string title, string? pictureUrl = null)
    {
        var item = templateGO.Spawn(scrollView).Get<OnBoardingPageSpecific>()!;
        item.Title.Text = title;
        if (pictureUrl != null)
        {
            Download(pictureUrl, item.img);
        }
        return item;
    }

    protected void ShowLoginText(string key) => alreadyHaveAccount?.Text = LocalisationHandler.Localise(key);

    /// <summary>Goes to the pages of another name, provided that this one has the name that its class expects.</summary>
    protected List<DynamicOnBoardingPanels> Turn(string from, string to, EventName? reached = null)
    {
        if (panelName != from)
        {
            return [];
        }
        HandleRoot(false);
        var pages = Manager.PagesNamed(to);
        foreach (var page in pages)
        {
            page.HandleRoot(true);
            if (reached is { } name)
            {
                LogOnboarding(name);
            }
        }
        return pages;
    }
}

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
