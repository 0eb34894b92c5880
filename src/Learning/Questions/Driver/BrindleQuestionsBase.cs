/*
 * Holds what question askers share: the current instance, the question panel, the entity lists and
 * the sizing of answer text. Subclasses supply the showing, setup and templates of questions
 * through the abstract methods. On its first frame the registered instance subscribes to
 * QuestionInterface, after which a finished question runs Reset by way of ResetPanel, and a player
 * update sets a flag.
 */
using Marrowvale.Learning.Sdk;
using Marrowvale.Learning.Templates;
using static Marrowvale.Learning.Questions.RunServices;
using Entities = System.Collections.Generic.List<Marrowvale.Learning.Shell.BrindleSettings.QuestionEntity>;

namespace Marrowvale.Learning.Questions;

/// <summary>The base of whatever asks the child questions. There is one at a time, for the player's subject.</summary>
public abstract partial class BrindleQuestionsBase : Component
{
    /// <summary>
    /// Must be set before the first frame: OnFirstFrame and OnTearDown act just for the object held
    /// here, so an unregistered one hears no events.
    /// </summary>
    public static BrindleQuestionsBase Instance = null!;

    public Node questionPanelObj = null!;

    private bool _updatedPlayer;

    public static bool RandomTopics { get; set; }

    /// <summary>
    /// These lists are static, so their entries outlive an instance until ClearAllLists runs. It
    /// empties them in place, and whoever holds a reference sees the list emptied too.
    /// </summary>
    public static Entities QuestionEntityCharacters { get; } = [];
    public static Entities QuestionEntityCharactersHeight { get; } = [];
    public static Entities QuestionEntityPowerUps { get; } = [];
    public static Entities QuestionEntityObstacles { get; } = [];
    public static Entities QuestionEntityObstaclesHeight { get; } = [];
    public static Entities QuestionEntityPathways { get; } = [];
    public static Entities QuestionEntityLocations { get; } = [];

    public bool IsTutorial { get; set; }
    public bool WaitForQuestionPanelReset { get; set; }
    public TutorialIds.TutorialId CurrentTutorialId { get; set; }
    public Node QuestionPanel { get; private set; } = null!;
    public BrindleVisualHintCreator? VisualHintCreator { get; private set; }

    /// <summary>Whether the services have reported a change to the player since this was created.</summary>
    public bool WasPlayerUpdated => _updatedPlayer;

    public static void ClearAllLists()
    {
        QuestionEntityCharacters.Clear();
        QuestionEntityCharactersHeight.Clear();
        QuestionEntityPowerUps.Clear();
        QuestionEntityObstacles.Clear();
        QuestionEntityObstaclesHeight.Clear();
        QuestionEntityPathways.Clear();
        QuestionEntityLocations.Clear();
    }

    public override void OnCreate()
    {
        QuestionPanel = questionPanelObj;
        if (!Family.IsPreschoolSelected())
        {
            // Stays null when preschool is selected, so users of VisualHintCreator must check for
            // that.
            VisualHintCreator = Get<BrindleVisualHintCreator>();
        }
    }

    public override void OnFirstFrame()
    {
        if (ReferenceEquals(Instance, this))
        {
            QuestionInterface.GetInstance.FinishedQuestion += ResetPanel;
            QuestionInterface.GetInstance.AddUpdatedPlayerEvent(UpdatedPlayer);
        }
    }

    public override void OnTearDown()
    {
        if (ReferenceEquals(Instance, this))
        {
            Instance = null!;
            // The interface may already be gone at teardown, hence OrNull before the handler is
            // removed.
            QuestionInterface.GetInstance.OrNull()?.FinishedQuestion -= ResetPanel;
        }
    }

    public abstract Subject.SubjectType GetSubjectType();

    public abstract IEnumerator ShowQuestion(bool showLoadScreen);

    public abstract void SetupQuestion(Question questionToAnswer);

    public abstract IEnumerator LoadVisualHintTemplate();

    public abstract void PrepareTemplate(Question question);

    /// <summary>
    /// Does nothing but wait a frame; overrides put their own clearing here, and ResetPanel starts
    /// it whether or not the answer was correct.
    /// </summary>
    public virtual IEnumerator Reset()
    {
        yield return null;
    }

    public void ResetPanel(bool correct) => StartRoutine(Reset());

    public void UpdatedPlayer() => _updatedPlayer = true;

    public bool AreQuestionsShowing() => QuestionPanel.IsActiveSelf;

    public void UpdatePlayerSuccess() { }

    public void FinishedUpdatingPlayer() => EngineLog.Info("Finished updating the player");

    /// <summary>Gives answer buttons one letter size, at which the longest answer, or its longest word, still fits.</summary>
    public IEnumerator SetAnswerTextSize(IReadOnlyList<UiLabel> texts)
    {
        // One long phrase is enough to have all the labels measured by their longest word instead
        // of their full length, so that they still share one size.
        var wraps = texts.Any(label => IsLongPhrase(label.Text));
        var measures = texts.Select(label => wraps ? LongestWord(label.Text) : label.Text.Length);
        // Integer division, so the size rounds down. For "seven hundred" the longest word has 7
        // letters, giving 600 / 12 = 50, or 500 / 12 = 41 on wide screens; by its full 13
        // characters it would get 600 / 18 = 33. An empty list counts as 0, which Max alone would
        // throw on.
        var size = (BrindleSetupController.WideRes ? 500 : 600) / (measures.DefaultIfEmpty().Max() + 5);
        foreach (var label in texts)
        {
            label.FontSize = size;
        }
        yield return Wait.EndOfFrame;
    }

    /// <summary>
    /// "seven hundred" passes with 13 characters and a word of 7. "one two three" also has 13, but
    /// its longest word has 5, so it is measured whole.
    /// </summary>
    private static bool IsLongPhrase(string text) => text.Contains(' ') && text.Length >= 11 && LongestWord(text) >= 7;

    private static int LongestWord(string text) => text.Split(' ').Max(word => word.Length);
}
