/*
 * Serves two question flows from one singleton. In the first, a method turns a body and an auth
 * value into a WebCall, and a Cached method later parses the answer's text for a callback. In the
 * second, GetNextQuestion takes the item at questionIndex, joins it with the first template of the
 * batch and reports the new position to the facade. ResetQuestionIndex has to be called before a
 * batch that should begin at its first question. Several methods of the older flow give a fixed
 * answer or do nothing.
 */
using static Brindle.Core.Entities.TutorialIds;

namespace Marrowvale.Learning.Sdk;

/// <summary>
/// Builds the requests for questions and solutions, and hands out the questions of an older batch one by one.
/// </summary>
public sealed class QuestionManager : AManager<QuestionManager>
{
    private const string ProgrammingSubtopicId = "38cdaaee-3c0f-4b05-905a-ce3eb1146030";
    private const int ClearingMilliseconds = 5000;

    /// <summary>
    /// This field and the next are readonly and set only here, so the two getters that return them
    /// give the same answer for the manager's whole life.
    /// </summary>
    private readonly string _subtopicIdFromTutorial = "";
    private readonly bool _firstTimeTutorial = false;

    /// <summary>
    /// Index of the next item to hand out, which also equals the number handed out since the last
    /// reset.
    /// </summary>
    private int questionIndex;
    /// <summary>
    /// The batch last passed to GetNextQuestion, which may be null. It is kept apart from
    /// questionsData, which parsing sets.
    /// </summary>
    private Question40? questionDataObject;

    public delegate void UpdatedPlayerHandler();

#pragma warning disable CS0067 // The older question flow still subscribes, but players are no longer updated here.
    public event UpdatedPlayerHandler? UpdatedPlayerEvent;
#pragma warning restore CS0067

    /// <summary>
    /// GetNextQuestion does not read this property; it works on the batch it is given.
    /// </summary>
    public Question40? questionsData { get; private set; }
    public QuestiondataObject? mathTemplate { get; private set; }

    public WebCall FetchQuestionProgression(object body, string auth) =>
        Endpoints.Progression.Authorized(auth).Request(body);

    /// <summary>
    /// Uses the same endpoint as FetchQuestionProgression, so only the body can tell the two
    /// requests apart.
    /// </summary>
    public WebCall FetchSubtopicsProgression(object body, string auth) =>
        Endpoints.Progression.Authorized(auth).Request(body);

    public WebCall GetQuestionFromSubtopic(object body, string auth) =>
        Endpoints.Questions.Authorized(auth).Request(body);

    public WebCall GetMathTemplateData(object body, string auth) =>
        Endpoints.TemplateQuestions.Authorized(auth).Request(body);

    public WebCall SubmitSolution(object body, string auth) => Endpoints.Solution.Authorized(auth).Request(body);

    public WebCall SubmitPreschoolSolution(object body, string auth) =>
        Endpoints.TracingSolution.Authorized(auth).Request(body);

    public void CachedSubtopicProgressionList(string json, Action<QuestionProgressionList> parsed) =>
        BrindleJsonHelper.Exact(json, parsed);

    public void CachedTracingProgressionList(string json, Action<List<TracingProgressionObject>> parsed) =>
        BrindleJsonHelper.LenientList(json, parsed);

    /// <summary>
    /// The assignment is evaluated before the call, so questionsData already holds the new batch
    /// when the callback runs. If reading throws, the old batch stays and nothing is called.
    /// </summary>
    public void CachedQuestions(string json, Action<Question40> parsed) =>
        parsed(questionsData = RecordJson.ReadLenient<Question40>(json));

    public void CachedMathTemplateQuestions(string json, Action<QuestiondataObject> parsed) =>
        parsed(mathTemplate = RecordJson.ReadLenient<QuestiondataObject>(json));

    /// <summary>
    /// Null for a batch without a template. The position runs on from batch to batch until it is reset.
    /// </summary>
    /// <exception cref="ArgumentOutOfRangeException">Every question of the batch has been handed out.</exception>
    public Question? GetNextQuestion(Question40? batch)
    {
        // Stored before the checks, so IsTutorialQuestion follows even a batch that yields no
        // question.
        questionDataObject = batch;
        // The pattern needs a list with at least one entry and takes the first. A null batch, a
        // null list and an empty list all end in the branch below, with the position unchanged.
        if (batch?.templates is not [var template, ..])
        {
            return null;
        }

        // Here the list has a first entry but the entry itself is null, which is logged as an
        // error. The position stays as it was.
        if (template is null)
        {
            EngineLog.Error("QuestionManager:: GetNextQuestion:: Bro Move to next subtopic its time");
            return null;
        }

        // A missing question list counts as empty, so even position 0 is then out of range. With
        // three items, the calls take positions 0, 1 and 2; the fourth throws, and so does each
        // later one until the position is reset or a longer batch is passed.
        var question = Compose(template, (batch.qList ?? [])[questionIndex]);
        // Moves on only once the question is composed, so a call that throws does not use up a
        // position.
        questionIndex++;
        EngineLog.Error($"QuestionManager:: GetNextQuestion:: questionIndex is {questionIndex}");
        // The facade gets the position after the step, which is a count: 1 for the first question.
        BrindleDLLManager.GetInstance.AskedQuestionFromSubtopic(questionIndex);
        return question;
    }

    public void ResetQuestionIndex() => questionIndex = 0;

    public void AddUpdatedPlayerEvent(Action action) => UpdatedPlayerEvent += new UpdatedPlayerHandler(action);

    /// <summary>
    /// Answers for the batch last passed to GetNextQuestion, whichever id is given. Before the
    /// first such call, and after a null batch, the answer is false.
    /// </summary>
    public bool IsTutorialQuestion(string? subtopicId) => questionDataObject is { tutorial: true };

    public string SubtopicIdFromTutorial() => _subtopicIdFromTutorial;

    public bool FirstTimeShowingTutorial() => _firstTimeTutorial;

    /// <summary>
    /// Each level gets the same subtopic.
    /// </summary>
    public string GetSubtopicIdForProgrammingLevel(int level) => ProgrammingSubtopicId;

    /// <summary>
    /// Subjects other than programming have no tutorial, whatever the level. The enum value is
    /// handed out as its number.
    /// </summary>
    public int GetTutorialId(int level, Subject.SubjectType subject) =>
        (int)(subject == Subject.SubjectType.Programming ? TutorialOf(level) : TutorialId.None);

    /// <summary>
    /// Creates the player's collection on first use. The change is made to the given Player object,
    /// and nothing here sends it on.
    /// </summary>
    public void MarkTutorialAsSeenByPlayer(TutorialId tutorialId, Player player) =>
        (player.TutorialIds ??= []).Add(tutorialId);

    /// <summary>
    /// The comparison with true turns a missing collection into false, so such a player has seen no
    /// tutorial.
    /// </summary>
    public bool HasPlayerSeenTutorial(TutorialId tutorialId, Player player) =>
        player.TutorialIds?.Contains(tutorialId) == true;

    // From here on, the older question flow's calls into a question bank on the device. The services hold the questions
    // now.
    public Subtopic? GetCurrentSubtopic(Player p)
    {
        // Logs the player's position and finds no subtopic, so callers must be ready for null.
        EngineLog.Info("=====");
        EngineLog.Info(p.currentSubtopicID);
        EngineLog.Info(p.sequenceOfCurrentSubtopic.AsText());
        EngineLog.Info(p.subtopicId.AsText());
        return null;
    }

    /// <summary>
    /// The assignment is also the return value, so the result and the total are both 0, whatever
    /// subtopic is asked about.
    /// </summary>
    public int GetSubtopicUnansweredQuestionCount(Subtopic? subtopic, string playerId, out int totalQuestionCount) =>
        totalQuestionCount = 0;

    public int CountOFQuestionsINSUbtopic(string? subtopicId) => 0;

    public void SetPlayerSubtopic(Player player, string subtopicId) { }

    public void SetPlayerSubtopic(Player player, string subtopicId, int sequence, List<Subtopic_ID> subtopic_ID) { }

    public void MoveToNextSubtopic(Player player, int grade, Subtopic? currentSubtopic) { }

    public void ResetFailedQuestions(string playerId, string? subtopicId = null) { }

    public WebCall? DownloadQuestionsForSubtopic(string? subtopicId) => null;

    public void SaveQuestionsForSubtopic(string wwwtext) =>
        BrindleLog.write("Questions saved for the selected subtopic", BrindleLogType.Debug);

    /// <summary>Blocks for five seconds, so it is for a worker thread only.</summary>
    public void ClearPlayerIDSAttachToPlayer(Player? p)
    {
        EngineLog.Info("<color=yellow>ClearPlayerIDSAttachToPlayer</color>");
#pragma warning disable RS0030 // Never called on the main thread.
        Thread.Sleep(ClearingMilliseconds);
#pragma warning restore RS0030
        EngineLog.Info("<color=yellow>ClearPlayerIDSAttachToPlayer::::</color>");
    }

    /// <summary>
    /// The arm for 4 has to stand before the range from 1 to 8, which would otherwise take it.
    /// Level 3 gives BirdsEyeLevelOne, 4 gives DeleteButton and 12 gives TurnsHybrid, while 0 and
    /// 21 fall through to None.
    /// </summary>
    private static TutorialId TutorialOf(int programmingLevel) =>
        programmingLevel switch
        {
            4 => TutorialId.DeleteButton,
            >= 1 and <= 8 => TutorialId.BirdsEyeLevelOne,
            9 or 11 or 13 => TutorialId.BirdsEyeHybrid,
            10 or 12 => TutorialId.TurnsHybrid,
            14 or 16 => TutorialId.BirdsEyeText,
            15 or 20 => TutorialId.BirdsEyeTurns,
            17 or 18 or 19 => TutorialId.BirdsEyeIndex,
            _ => TutorialId.None,
        };

    /// <summary>
    /// Text, tag and audio come from the template shared by the batch, the rest from the item, and
    /// VHName from both.
    /// </summary>
    private static Question Compose(Template40 template, QList item)
    {
        var hintName = (item.topic + template.vhNum.AsText()).ToLowerInvariant();
        // The item's varVals are written to JSON and read back to become a dictionary of strings,
        // and null stays null. The lists are copied with ToList, so adding to a question's list
        // leaves the batch alone.
        var question = new Question
        {
            id = item.id.AsText(),
            text = template.text,
            tag = template.tag,
            audio = template.audio,
            operation = item.topic,
            answer = item.answer,
            varVals = item.varVals is null
                ? null
                : RecordJson.ReadLenient<Dictionary<string, string>>(UntypedJson.Write(item.varVals)),
            VHName = hintName,
            mathRep = item.mathRep,
            subtopicId = item.subtopicId,
            qText = item.qtext,
            inputMethod = item.inputMethod,
            categoryIdQuestion = item.categoryIdQuestion?.ToList(),
            categoryIdVh = item.categoryIdVh?.ToList(),
            options = item.options?.ToList(),
        };
        EngineLog.Error(hintName);
        EngineLog.Error(question.VHName);
        EngineLog.Error(template.vhNum.AsText());
        return question;
    }
}
