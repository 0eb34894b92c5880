using System.Text;
using Marrowvale.Learning.Questions;
using static Marrowvale.Learning.Questions.RunServices;

namespace Brindle.MathsTemplate;

// Fetching the questions, and what the family is offered when none can be had.
public sealed partial class MathsTemplateMasterClass
{
    /// <summary>An answer that comes sooner than this is not worth a flash of the overlay.</summary>
    private const float OverlayDelay = 0.7f;
    private const int MostBrokenInARow = 3;

    /// <summary>The batch's header. The home screen may hand in a batch before any run.</summary>
    public QuestiondataObject questionDataObject = new();

    /// <summary>The questions not yet answered; the first is the one on screen.</summary>
    public List<QuestionDataJson> questiondata = [];

    private QuestionDataJson? nextQuestiondata;
    private QuestionDataJson? _clipWantedFor;
    private SoundClip? currentQuestionAudioClip;
    private SoundClip? nextQuestionAudioClip;
    private bool _isFetching;
    private bool _showsOverlay;
    private int _brokenInARow;

    public QuestionDataJson? currentQuestiondata { get; private set; }

    /// <summary>Whether the run is waiting for a batch.</summary>
    public bool isLoadingScreen { get; private set; }

    public void GetNextQuestion()
    {
        if (!HasPlayableQuestion())
        {
            if (!_isFetching)
            {
                fetchQuestiondata(BatchArrived);
            }
            return;
        }
        var question = nextQuestiondata = questiondata[0];
        nextQuestionAudioClip = null;
        _clipWantedFor = question;
        if (question.IsSoundButton && !string.IsNullOrWhiteSpace(question.QuestionSound))
        {
            StartRoutine(AudioUtility.DownloadAudioClip(question.QuestionSound, clip => KeepClip(question, clip)));
        }
    }

    public void fetchQuestiondata(Action? onComplete) => Fetch(onComplete, mayRepeat: true);

    /// <summary>Takes a batch straight from an address, past the publisher's client.</summary>
    public IEnumerator postRequest(string url, string json, Action? onComplete)
    {
        var call = new WebCall("POST", url, Encoding.UTF8.GetBytes(json));
        call.Headers["Content-Type"] = "application/json";
        yield return call.Send();
        if (call.IsNetworkError)
        {
            EngineLog.Info("Error While Sending: " + call.Error);
        }
        else
        {
            EngineLog.Info("Received: " + call.Text);
            questiondata = RecordJson.Read<QuestiondataObject>(call.Text).Question;
        }
        onComplete?.Invoke();
    }

    /// <summary>Drops questions from the front of the batch for which this version has no answer panel.</summary>
    private bool HasPlayableQuestion()
    {
        while (questiondata is [var first, ..] && TemplateOf(first) is null)
        {
            EngineLog.Warning($"No answer panel for \"{first?.SdkTemplateIndentifier}\"");
            questiondata.RemoveAt(0);
        }
        return questiondata is { Count: > 0 };
    }

    private void KeepClip(QuestionDataJson question, SoundClip? clip)
    {
        if (ReferenceEquals(question, _clipWantedFor))
        {
            nextQuestionAudioClip = clip;
        }
    }

    private void Fetch(Action? onComplete, bool mayRepeat)
    {
        _isFetching = true;
        Facade.GetMathTemplateData(
            MathstemplateTempObj.ForCurrentPlayer(),
            Family.GetAuthTokenFromAppsGroup(),
            _ =>
            {
                _isFetching = false;
                questionDataObject = Facade.mathTemplateQuestionData ?? new();
                questiondata = questionDataObject.Question;
                onComplete?.Invoke();
            },
            (_, status) =>
            {
                _isFetching = RecoverToken(status, mayRepeat ? () => Fetch(onComplete, mayRepeat: false) : null);
                if (!_isFetching && StopWaiting())
                {
                    OfferRetry();
                }
            }
        );
    }

    private void BatchArrived()
    {
        EngineLog.Info("Next set of question fetch completed");
        if (!StopWaiting())
        {
            return;
        }
        if (HasPlayableQuestion())
        {
            CallQuestion();
        }
        else
        {
            OfferRetry();
        }
    }

    private void WaitForBatch()
    {
        isLoadingScreen = true;
        Later(OverlayDelay, () => ShowOverlay(isLoadingScreen));
    }

    /// <returns>Whether a run was waiting.</returns>
    private bool StopWaiting()
    {
        var wasWaiting = isLoadingScreen && this != null;
        isLoadingScreen = false;
        ShowOverlay(false);
        return wasWaiting;
    }

    private void ShowOverlay(bool shown)
    {
        if (shown != _showsOverlay)
        {
            _showsOverlay = shown;
            Overlay.ToggleWorkingScreen(shown);
        }
    }

    private void SkipBrokenQuestion(QuestionDataJson question)
    {
        questiondata.Remove(question);
        DestroyTemplate();
        if (++_brokenInARow < MostBrokenInARow)
        {
            CallQuestion();
            return;
        }
        _brokenInARow = 0;
        OfferRetry();
    }

    private void OfferRetry()
    {
        upperPanel.Node.SetActive(false);
        BrindlePopUp.instance.ShowPopUp(
            "Learning_Ingame_NoQuestionsHeader",
            "Learning_Ingame_NoQuestionsBody",
            "Learning_Ingame_NoQuestionsRetry",
            CallQuestion,
            "Learning_Ingame_NoQuestionsLeave",
            LeaveWithoutQuestions
        );
    }

    /// <summary>The child is not to blame, so what waited behind a compulsory run goes ahead, as below the gate.</summary>
    private void LeaveWithoutQuestions()
    {
        if (introOutroType != IntroOutroType.INTRO_COMPULSORY)
        {
            CloseIntroOutro();
            return;
        }
        AbandonRun();
        HandBack(0);
    }
}
