/*
 * Takes the player from the home screen into the game or into a single learning break. ClosePanel
 * and ClickOnLearningButton set isLearningButtonCliked and then share FetchWhatWillBeAsked, which
 * picks a chain of requests by subject. Math goes straight to the questions, preschool fetches
 * tracing progress, and the rest go through progression and current subtopic first. The chain ends
 * in OnSuccessFetchQuestion or OnSuccessTracingProgression, where the flag decides between
 * EnterGame and the break. Failures go through StayAtHome with the request to repeat.
 */
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

// The play button and the balloon. Both first fetch what the player will be asked.
public sealed partial class BrindleHomeGameScreen
{
    /// <summary>
    /// Passed to StartCompulsoryQuestions and compared again in CollectRewardThroughBallonCLicked,
    /// so both must use this same value.
    /// </summary>
    public const string BalloonReward = "BallonClicked";

    private const float DeafSeconds = 0.2f;
    private const int MostSubtopicChanges = 3;

    /// <summary>Set while a run is one that the child asked for with the balloon.</summary>
    public bool isLearningButtonCliked;
    public string defaultSubtopic = "";

    /// <summary>
    /// Counts the changes of subtopic within one chain. It restarts when a progression answer
    /// arrives, not when FetchCurrentSubtopic is called.
    /// </summary>
    private int _subtopicChanges;

    public bool IsLearningButtonCliked() => isLearningButtonCliked;

    public void OnPlayGameClick()
    {
        ClickSoundPlay();
        ClosePanel();
    }

    /// <summary>Hands the screen over to the game, once the answer has come.</summary>
    public void ClosePanel()
    {
        // Must be set before the fetch, because the success callbacks read it to choose the game
        // over the break.
        isLearningButtonCliked = false;
        ReportFrom(BrindleScreenNames.HomeScreen, EventName.HomeScreen_playBtnClk, []);
        LeaveCrumb(BreadCrumbs.AppHome_Play_Button);
        StartMoment(Moments.AppHome_Play);
        FetchWhatWillBeAsked();
        HomeGameScreen.instance.OrNull()?.HandleRayCast(true);
        // The canvas ignores input for 0.2 seconds, which keeps a quick second tap from starting
        // another fetch. EnableEventSytem restores it whether or not an answer has come.
        Controller.canvasGroup.Interactable = false;
        CallLater(EnableEventSytem, DeafSeconds);
    }

    public void EnableEventSytem() => Controller.canvasGroup.Interactable = true;

    public void ClickOnLearningButton()
    {
        isLearningButtonCliked = true;
        // WakeMascot undoes this when a request fails for good or no subtopic can be found.
        HomeGameScreen.instance.OrNull()?.StopMascot();
        ClickSoundPlay();
        ReportFrom(BrindleScreenNames.HomeScreen, EventName.HomeScreen_btn_learning);
        LeaveCrumb(BreadCrumbs.AppHome_Balloon_Button);
        StartMoment(Moments.AppHome_Balloon);
        FetchWhatWillBeAsked();
        if (!Family.IsPreschoolSelected())
        {
            HomeGameScreen.instance.OrNull()?.HandleRayCast(true);
        }
    }

    /// <summary>
    /// Brings back the home screen that OnSuccessFetchQuestion hid for the break. Other reward ids
    /// are ignored, and the amount plays no part.
    /// </summary>
    public void CollectRewardThroughBallonCLicked(string rewardId, float totalRewardAmount)
    {
        if (rewardId == BalloonReward)
        {
            homeGameScreen.SetActive(true);
        }
    }

    public void FetchingQuestions() =>
        Facade.GetMathTemplateData(
            MathstemplateTempObj.ForCurrentPlayer(),
            Token,
            OnSuccessFetchQuestion,
            OnFailureFetchQuestion
        );

    /// <summary>
    /// Also serves as the repeat action for both of its requests, so the preschool check is made
    /// afresh on each attempt.
    /// </summary>
    public void FetchingQuestionProgression4()
    {
        if (Family.IsPreschoolSelected())
        {
            TracingProgress.Fetch(OnSuccessTracingProgression, OnFailureTracingProgression);
            return;
        }

        var body = new BrindleSubtopicProgressAPIBody
        {
            grade = Facade.GetCurrentPlayerGrade(),
            language = Facade.ConvertedCurrLang(),
            subject = Facade.GetCurrentPlayerSubject(),
        };
        Facade.FetchSubtopicsProgression(body, Token, OnSuccessSubtopicProgression, OnFailureSubtopicProgression);
    }

    public void FetchCurrentSubtopic() =>
        Facade.GetPlayerCurrentSubtopic(
            Token,
            Family.CurrentPlayerID().AsText(),
            OnSuccessPlayerCurrSubtopic,
            OnFailurePlayerCurrSubtopic
        );

    public bool IsSubtopicAvailable() => Facade.isSubtopicAvailable(Facade.GetCurrentPlayerSubtopicID());

    /// <summary>
    /// Sends defaultSubtopic as it stands, so it has to be filled first, as
    /// OnSuccessPlayerCurrSubtopic does.
    /// </summary>
    public void ChangeSubtopicHereToo() =>
        Facade.PlayerChangeSubtopic(
            new BrindlePlayerChangeSubtopicAPIBody { id = Family.CurrentPlayerID(), subtopic_id = defaultSubtopic },
            Facade.GetAuthToken(),
            ChangeSubtopicSuccess,
            ChangeSubtopicFailure
        );

    /// <summary>Hands over to the game without a fetch.</summary>
    public void SubtopicIDsCallback()
    {
        Overlay.ToggleWorkingScreen(false);
        homeGameScreen.SetActive(false);
        BrindleUI.Instance.Toggle(false);
    }

    public void OnSubtopicError(string error) => EngineLog.Info(error);

    private static void WakeMascot() => HomeGameScreen.instance.OrNull()?.ResumeMascot();

    /// <summary>
    /// Hands over the request to repeat, with WakeMascot as the step for when the player stays on
    /// the home screen.
    /// </summary>
    private static void StayAtHome(int status, Action request) => RecoverOrApologise(status, request, WakeMascot);

    private void FetchWhatWillBeAsked()
    {
        var subjectType = Family.SubjectType();
        // The panel is rebuilt before the request goes out, since OnSuccessFetchQuestion looks for
        // its driver in BrindleQuestionsBase.Instance.
        Controller.DestroyandLoadQuestionsPanel(subjectType);
        Overlay.ToggleWorkingScreen(true);
        if (subjectType == Subject.SubjectType.Math)
        {
            FetchingQuestions();
        }
        else
        {
            FetchingQuestionProgression4();
        }
    }

    private void OnSuccessFetchQuestion(string answer)
    {
        // A missing or different driver is only logged, and the run still goes on. Null question
        // data is replaced by an empty object, so questionDataObject isn't null afterwards.
        if (BrindleQuestionsBase.Instance.OrNull() is MathsTemplateMasterClass driver)
        {
            driver.questionDataObject = Facade.mathTemplateQuestionData ?? new();
            driver.questiondata = driver.questionDataObject.Question;
        }
        else
        {
            EngineLog.Info("Maths template class instance is null");
        }

        if (!isLearningButtonCliked)
        {
            EnterGame();
            return;
        }

        Overlay.ToggleWorkingScreen(false);
        homeGameScreen.SetActive(false);
        BrindleRewardSystem.INSTANCE.StartCompulsoryQuestions(BalloonReward, 1, 1);
        FetchAssetBundle();
        EndMoment(Moments.AppHome_Balloon);
    }

    private void OnSuccessTracingProgression(string answer)
    {
        cachePreshoolJSON = answer;
        if (!isLearningButtonCliked)
        {
            EnterGame();
        }
        else if (Family.IsPreschoolSelected())
        {
            RaiseWebTracingContent();
        }
        else
        {
            // The fetch began with preschool selected, so this branch is reached only if the
            // selection changed before the answer came.
            BrindleRewardSystem.INSTANCE.StartCompulsoryQuestions(ExitFromWebView.Reward, 1, 1);
            Overlay.Release();
            FetchAssetBundle();
        }
    }

    private void EnterGame()
    {
        // The freeze is lifted before SubtopicIDsCallback switches the working screen off and
        // hides the home screen.
        Overlay.FreezeScreen = false;
        SubtopicIDsCallback();
        FetchAssetBundle();
        Report(EventName.InGameScreen_Reached);
        Controller.previousScreen = BrindleScreenNames.In_GameScreen;
        EndMoment(Moments.AppHome_Play);
    }

    private void OnSuccessSubtopicProgression(string answer)
    {
        _subtopicChanges = 0;
        FetchCurrentSubtopic();
    }

    private void OnSuccessPlayerCurrSubtopic(string answer)
    {
        // If the current subtopic can't be used, the first one for the subject is set and the
        // current subtopic is fetched again, which leads back here.
        if (IsSubtopicAvailable())
        {
            FetchingQuestions();
            return;
        }

        EngineLog.Error("Subtopic isn't available geeting default subtopic from progression ");
        // Stops an endless loop when the default isn't available either. Misses one to three each
        // try a change; the fourth makes the count 4, which exceeds 3, and the player gets an
        // apology.
        if (++_subtopicChanges > MostSubtopicChanges)
        {
            WakeMascot();
            Apologise();
            return;
        }

        defaultSubtopic = Family.IsProgrammingSelected() ? Facade.FirstProgSubtopic() : Facade.FirstMathSubtopic();
        ChangeSubtopicHereToo();
    }

    private void ChangeSubtopicSuccess(string answer) => FetchCurrentSubtopic();

    private void OnFailureFetchQuestion(string answer, int status) => StayAtHome(status, FetchingQuestions);

    private void OnFailureTracingProgression(string answer, int status) =>
        StayAtHome(status, FetchingQuestionProgression4);

    private void OnFailureSubtopicProgression(string answer, int status) =>
        StayAtHome(status, FetchingQuestionProgression4);

    private void OnFailurePlayerCurrSubtopic(string answer, int status) => StayAtHome(status, FetchCurrentSubtopic);

    private void ChangeSubtopicFailure(string answer, int status) => StayAtHome(status, ChangeSubtopicHereToo);
}
