/*
 * Runs a drag-and-drop question from its data to the moment the child may answer. SetupQuestion
 * checks the data, subscribes Judge and starts StartTemplate, which caches tiles and entries,
 * hides the panels and hands over to SetUpQuestionsAnswer. That routine dresses the slots, waits
 * for them to appear, dresses the options and lets ShowOptions open the question. Drops then
 * arrive through the static CheckCorrectAns and reach the subscribed Judge. Subclasses supply the
 * judging and the dressing. ResetTemplate has to run between two questions, because the lists, the
 * subscription and the closing flag outlast one.
 */
using System.Text;
using Marrowvale.Learning.Sdk;

namespace Brindle.MathsTemplate;

/// <summary>A question as a row of slots and a row of option tiles, which the child drags into the blanks.</summary>
public abstract partial class BrindleDragDropTemplate : DraggingTemplate
{
    /// <summary>The time between two slots that appear or are solved.</summary>
    private const float Beat = 0.5f;

    private const float PanelFadeSeconds = 0.3f;

    /// <summary>Its children are the slots, in order.</summary>
    public Node topPanel = null!;

    /// <summary>Its children are the options.</summary>
    public Node bottomPanel = null!;

    /// <summary>Swallows every touch while it is active.</summary>
    public Node Touclockeer = null!;

    /// <summary>A layout with one placeholder for each option to rest on.</summary>
    public Node OptionDummyPanelTransform = null!;
    /// <summary>
    /// These three are set from the question when it is cached. Any sub-template other than the two
    /// known words leaves both isIncrease and isDecrease false.
    /// </summary>
    public bool isButtonImageVisible;
    public bool isIncrease;
    public bool isDecrease;

    /// <summary>
    /// Tiles and entries are matched by position: questionObjects[i] shows questionClasses[i], and
    /// likewise for options. The tile lists hold every tile of the panel and may be longer, so use
    /// Slots and Options to leave out the spare ones.
    /// </summary>
    protected readonly List<BrindleDragDropObjectsClass> questionObjects = [];
    protected readonly List<BrindleDragDropObjectsClass> optionObjects = [];
    protected readonly List<Node> optionDummyObjects = [];
    protected readonly List<BrindleDragDropExtraTextClass> extraQuestiontextClasses = [];
    protected readonly List<BrindleDragDropDataClass> questionClasses = [];
    protected readonly List<BrindleDragDropDataClass> optionClasses = [];

    /// <summary>Carries the option and the slot of every drop to the template that is on screen.</summary>
    public static event Action<Node, Node>? checkCorrectAnswer;

    /// <summary>This type's listener on <see cref="checkCorrectAnswer"/>.</summary>
    protected abstract Action<Node, Node> Judge { get; }

    /// <summary>
    /// When true, touches are blocked from SetupQuestion until StartTakingAnswers lifts the
    /// blocker.
    /// </summary>
    protected virtual bool BlocksDuringSetUp => true;

    /// <summary>The slots that this question uses.</summary>
    protected IEnumerable<BrindleDragDropObject> Slots => InUse(questionObjects, questionClasses);

    /// <summary>The options that this question uses.</summary>
    private IEnumerable<BrindleDragDropObject> Options => InUse(optionObjects, optionClasses);

    /// <summary>
    /// Does nothing while no template is subscribed.
    /// </summary>
    public static void CheckCorrectAns(Node optionObject, Node questionObject) =>
        checkCorrectAnswer?.Invoke(optionObject, questionObject);

    /// <summary>
    /// Must be run as a routine. The outcome goes only to the log, so a caller learns nothing of a
    /// failure.
    /// </summary>
    public static IEnumerator postRequest(string url, string json)
    {
        var call = new WebCall("POST", url, Encoding.UTF8.GetBytes(json));
        call.Headers["Content-Type"] = "application/json";
        yield return call.Send();
        EngineLog.Info(call.IsNetworkError ? "Error While Sending: " + call.Error : "Received: " + call.Text);
    }

    /// <summary>
    /// Removal works only on an equal delegate, so Judge has to give the same target and method
    /// each time. Removing it again in ResetTemplate does no harm.
    /// </summary>
    public override void OnDeactivate() => checkCorrectAnswer -= Judge;

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        // Without a blank, totalQuestion would gain nothing and no right drop could complete the
        // question.
        JsonData.Require(JsonData.OptionData.Exists(slot => slot.IsTrue), "a blank");
        // SetUpQuestionsAnswer indexes the slot tiles by entry, so more entries than tiles would
        // run out of range.
        JsonData.Require(JsonData.OptionData.Count <= TilesOf(topPanel).Count(), "fewer slots");
        // Surplus options would raise no error later: Take and Zip would silently drop them.
        JsonData.Require(JsonData.MatchingData.Count <= TilesOf(bottomPanel).Count(), "fewer options");
        // A second setup without a reset or deactivation in between would subscribe twice, and
        // each drop would be judged twice.
        checkCorrectAnswer += Judge;
        if (BlocksDuringSetUp)
        {
            TouchBlockerEnable(true);
        }
        StartRoutine(StartTemplate(JsonData));
    }

    public override void ResetTemplate()
    {
        checkCorrectAnswer -= Judge;
        // Stops a setup or an ending that is still waiting, which would otherwise act on the next
        // question.
        StopAllRoutines();
        ForgetQuestion();
        // Has to precede the TouchBlockerEnable call at the end, which keeps the blocker up while
        // this flag is true.
        _isClosing = false;
        // The tiles are reached through these lists, so they are reset before the lists are
        // cleared.
        optionObjects.ForEach(ResetOption);
        questionObjects.ForEach(ResetSlot);
        optionDummyObjects.ForEach(placeholder => placeholder.SetActive(false));
        questionClasses.Clear();
        optionClasses.Clear();
        extraQuestiontextClasses.Clear();
        questionObjects.Clear();
        optionObjects.Clear();
        optionDummyObjects.Clear();

        // CloseEverything collapsed these panels, so their scale and alpha are brought back for
        // the next question.
        foreach (var panel in (Node[])[bottomPanel, topPanel])
        {
            panel.SetActive(false);
            panel.LocalScale = Vec3.One;
            ScreenTween.Fade(panel.Group, 1, PanelFadeSeconds);
        }
        lowerPanel.Restore();
        TouchBlockerEnable(false);
    }

    /// <summary>Reads the question and finds the tiles.</summary>
    public void CachedQuestionsAndAnser(QuestionDataJson root)
    {
        // The lists are appended to, so a second reading would double every tile and entry.
        if (QuestionsOptionsCached)
        {
            return;
        }
        this.root = root;
        EngineLog.Info(root.SdkTemplateIndentifier);
        isButtonImageVisible = root.IsButtonImageVisible;
        isIncrease = root.SdkSubTemplateIndentifier == "increase";
        isDecrease = root.SdkSubTemplateIndentifier == "decrease";

        questionObjects.AddRange(TilesOf(topPanel));
        optionObjects.AddRange(TilesOf(bottomPanel));
        extraQuestiontextClasses.AddRange(
            root.QuestionData.Select(entry => new BrindleDragDropExtraTextClass(entry.Text1, entry.Text2))
        );
        foreach (var entry in root.OptionData)
        {
            questionClasses.Add(new(entry.Text1, entry.Text2, entry.index.AsText(), entry.IsTrue));
        }
        foreach (var entry in root.MatchingData)
        {
            optionClasses.Add(new(entry.Text1, entry.Text2, entry.index.AsText(), entry.IsTrue));
        }

        optionDummyObjects.AddRange(OptionDummyPanelTransform.Children);
        // Zip stops at the shorter list, so an option beyond the last placeholder is given none
        // here.
        foreach (var (option, placeholder) in optionObjects.Zip(optionDummyObjects))
        {
            option.tweenFollow?.dummy = placeholder;
        }
        QuestionsOptionsCached = true;
    }

    /// <summary>
    /// Leaves both panels hidden. SetUpQuestionsAnswer shows the top one, and ShowOptions the
    /// bottom one once its tiles are dressed.
    /// </summary>
    public void Init()
    {
        topPanel.SetActive(true);
        maximumWrongAllowed = WrongUntilHint;
        bottomPanel.SetActive(false);
        topPanel.SetActive(false);
    }

    /// <summary>Once the slots have begun to close, the blocker stays up.</summary>
    public void TouchBlockerEnable(bool enabled) => Touclockeer.SetActive(enabled || _isClosing);

    /// <summary>
    /// The picture string is used twice, as stored data and as the image label, while the overlay
    /// goes to the base text. That text's node is not switched on here.
    /// </summary>
    protected static void ShowPicture(BrindleDragDropObject tile, BrindleDragDropDataClass data)
    {
        tile.SetDragDropData(data.textMeshString, data.overlayTextString, data.indexValue);
        tile.SetBaseImageSprite(data.textMeshString);
        tile.SetBasePanelEnable(true);
        tile.SetBaseImageEnable(true);
    }

    protected static void ShowUpperPicture(BrindleDragDropObject tile, string picture)
    {
        tile.SetUpperParentPanelEnable(true);
        tile.SetUpperImageSprite(picture);
        tile.SetUpperParentImageEnable(true);
    }

    /// <summary>Shows whatever this type has beside its slots.</summary>
    protected virtual void ShowExtras() { }

    protected abstract void DressSlot(BrindleDragDropObject slot, BrindleDragDropDataClass data);

    protected abstract void DressOption(BrindleDragDropObject option, BrindleDragDropDataClass data);

    /// <summary>Brings the options in and opens the question.</summary>
    protected virtual void ShowOptions()
    {
        // Spare tiles beyond the question's options stay as they are.
        foreach (var option in optionObjects.Take(optionClasses.Count))
        {
            option.tweenFollow?.dummy?.SetActive(true);
            option.sceneObject.SetActive(true);
        }
        bottomPanel.SetActive(true);
        StartTakingAnswers();
    }

    /// <summary>
    /// Overrides of ShowOptions need this call to lift the blocker. The number announced is that of
    /// the blanks, not of the options marked right.
    /// </summary>
    protected void StartTakingAnswers()
    {
        TouchBlockerEnable(false);
        totalCorrectOptions.Raise(totalQuestion);
    }

    protected virtual void ResetOption(BrindleDragDropObjectsClass option)
    {
        option.brindleDragDropObject.SetSparkling(false);
        option.brindleDragHandler?.SetDropped(false);
        option.tweenPanel.PutAway();
    }

    private static void ResetSlot(BrindleDragDropObjectsClass slot)
    {
        // Settle stops a filled slot from taking touches; without this it would refuse drops in
        // the next question.
        slot.sceneObject.Group.BlocksTouches = true;
        slot.brindleDragDropObject.droppedObject = null;
        slot.tweenPanel.PutAway();
    }

    /// <summary>
    /// Evaluated lazily, with new wrappers on each pass, so the result is stored in a list before
    /// it is used as state. Children without a BrindleDragDropObject, such as decoration, are left
    /// out.
    /// </summary>
    private static IEnumerable<BrindleDragDropObjectsClass> TilesOf(Node panel) =>
        panel
            .Children.Where(child => child.Has<BrindleDragDropObject>())
            .Select(child => new BrindleDragDropObjectsClass(child));

    private static IEnumerable<BrindleDragDropObject> InUse(
        List<BrindleDragDropObjectsClass> tiles,
        List<BrindleDragDropDataClass> entries
    ) => tiles.Take(entries.Count).Select(tile => tile.brindleDragDropObject);

    private IEnumerator StartTemplate(QuestionDataJson question)
    {
        CachedQuestionsAndAnser(question);
        yield return Wait.Until(() => QuestionsOptionsCached);
        totalOptions = optionClasses.Count;
        Init();
        StartRoutine(SetUpQuestionsAnswer());
    }

    private IEnumerator SetUpQuestionsAnswer()
    {
        yield return Wait.Until(() => QuestionsOptionsCached);
        topPanel.SetActive(true);
        ShowExtras();
        foreach (var (i, data) in questionClasses.Index())
        {
            var slot = questionObjects[i];
            // Only blanks count towards the total: three entries of which two are true add 2.
            totalQuestion += data.isTrue ? 1 : 0;
            slot.brindleDragDropObject.SetIsQuestionType(data.isTrue);
            DressSlot(slot.brindleDragDropObject, data);
            // Set before the tile is activated, so that the delay is already in place when it
            // appears.
            slot.tweenPanel.showDelay = DragMotion.ShowDelayOf(i);
            slot.sceneObject.SetActive(true);
        }

        // Gives the slots time to appear one after another before the options come: three entries
        // wait 3 * 0.5 + 1 = 2.5 seconds.
        yield return Wait.Seconds(questionClasses.Count * Beat + 1);
        // The options are dressed while the bottom panel is still hidden, so they come into view
        // complete.
        foreach (var (option, data) in Options.Zip(optionClasses))
        {
            option.SetIsOptionType(true);
            option.SetCorrectOption(data.isTrue);
            DressOption(option, data);
        }
        ShowOptions();
    }
}

/// <summary>Two texts that stand beside the slots.</summary>
public sealed record BrindleDragDropExtraTextClass(string text1, string text2);

/// <summary>One slot or one option, as the question describes it.</summary>
public sealed record BrindleDragDropDataClass(
    string textMeshString,
    string overlayTextString,
    string indexValue,
    bool isTrue
);
