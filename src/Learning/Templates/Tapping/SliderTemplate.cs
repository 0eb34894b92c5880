/*
 * Spreads the option texts as labels along a slider and judges the stop at which the finger lets
 * go. SetupQuestion appends labels, so ResetTemplate must have emptied the old ones first.
 * OnPointerDown and OnSliderValueChange keep the value bubble in step with the handle; OnPointerUp
 * passes the stop to RightAnswer or WrongAnswer, which close the question, narrow the slider or
 * show the hint. A stop is an index into both m_options and m_textobj, so the two lists must keep
 * the same order.
 */
using Marrowvale.Learning.Sdk;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>A question on a board, answered by letting go of a slider's handle at one of its numbered stops.</summary>
public sealed partial class SliderTemplate : Component, IMathsTemplate, ICorrectAnswer
{
    private const int totalCorrectoptions = 1;
    private const float LabelHeight = 10;

    public QuestionBoards boards = null!;
    public Node lowerPanel = null!;
    public TweenPanel bottomPanel = null!;
    public UiSlider m_slider = null!;
    public UiRect m_sliderRect = null!;
    public UiRect sliderPanelRect = null!;
    public Vec2 sliderRectOriginal;
    /// <summary>
    /// Restores sliderPanelRect, not bottomPanel, after wrong answers have narrowed it.
    /// </summary>
    public Vec2 bottomPanelRectOriginal;
    public Node m_sliderHandlePopup = null!;
    public UiLabel m_sliderValueText = null!;
    public Node m_sliderParticle = null!;
    public Template m_textTemplate = null!;
    public Node m_textParent = null!;
    /// <summary>
    /// With 3, the first two wrong answers narrow the slider and the third shows the hint.
    /// </summary>
    public int maxWrongAttempt = 3;

    private readonly Signal m_templateCompletion = new();
    private readonly Signal m_correctAnswerVisualsAndSoundEffect = new();
    private readonly OnClickEventWithIntParameter m_wrongAnswerVisualsAndSoundEffect = new();
    private readonly OnClickEventWithIntParameter m_totalCorrectOptions = new();
    private readonly Signal OnHintShow = new();
    private readonly Signal m_correctAnswerHintVO = new();
    /// <summary>
    /// Entry n labels stop n. Narrowing leaves spare labels at the end: from 0 1 2 3 4 5 with 5
    /// right, the first wrong answer keeps 0 2 4 5 and leaves two spares.
    /// </summary>
    private readonly List<Node> m_textobj = [];

    private TemplateType m_templateType;

    /// <summary>The first is the handle's rest position, which is never an answer.</summary>
    private List<string> m_options = [];
    /// <summary>
    /// The number on the right label, not its stop, so it stays valid when options are removed and
    /// stops shift.
    /// </summary>
    private int correctValue = -1;
    private int wrongAttempts;

    /// <summary>Keeps the bubble shut while the handle runs home after a wrong answer.</summary>
    private bool isPointerUp;

    public Signal onTemplateComplete => m_templateCompletion;
    public Signal onHintShow => OnHintShow;
    public Signal onCorrectAnswer => m_correctAnswerVisualsAndSoundEffect;
    public Signal<int> onWrongAnswer => m_wrongAnswerVisualsAndSoundEffect;
    public Signal<int> totalCorrectOptions => m_totalCorrectOptions;
    public Signal correctAnswerHintVO => m_correctAnswerHintVO;

    /// <summary>The lock also holds the handle, or a finger could drag a judged answer to another stop.</summary>
    private bool m_canClick
    {
        get => m_slider.Interactable;
        set => m_slider.Interactable = value;
    }

    /// <summary>
    /// The cast cuts off fractions, which occur while a glide has WholeNumbers switched off: 2.7
    /// reads as stop 2.
    /// </summary>
    private int Stop => (int)m_slider.Value;

    public void ResetTemplate()
    {
        m_canClick = false;
        m_sliderHandlePopup.SetActive(false);
        boards.HidePanels();
        boards.HideHeadings();
        m_options = [];
        m_textobj.ForEach(label => label.Destroy());
        m_textobj.Clear();
        // The lock above must come first: if this reports a change, OnSliderValueChange returns
        // early instead of reading the now empty m_options.
        m_slider.Value = 0;
        m_sliderRect.Size = sliderRectOriginal;
        sliderPanelRect.Size = bottomPanelRectOriginal;
        lowerPanel.RestoreAndHide();
    }

    /// <exception cref="FormatException">The question does not fit a slider. The run then skips it.</exception>
    public void SetupQuestion(QuestionDataJson JsonData)
    {
        boards.HidePanels();
        m_sliderParticle.SetActive(false);
        m_templateType = QuestionBoards.LayoutOf(JsonData);
        JsonData.Require(JsonData.OptionData is [var stops, ..] && stops.Text1.Contains(' '), "stops");
        m_options = [.. JsonData.OptionData[0].Text1.Split(' ')];
        if (m_templateType != TemplateType.Type5)
        {
            boards.Show(m_templateType, JsonData.QuestionData);
        }
        bottomPanel.Node.Restore();
        // Set before lowerPanel is activated below; a Type4 question, for example, gets 5 seconds
        // of reading.
        bottomPanel.showDelay = QuestionBoards.ReadingTime(m_templateType);
        correctValue = JsonData.CorrectAnswer.ToWholeNumber();
        wrongAttempts = 0;

        m_textobj.AddRange(m_options.Select(_ => m_textTemplate.Spawn(m_textParent)));
        // The rest position has a label too, made transparent rather than left out, so that label
        // and option indexes agree.
        LabelAt(0).Colour = Rgba.White.WithAlpha(0);
        SetSliderWholeNo();
        SetSliderData(m_options);
        m_canClick = true;
        lowerPanel.SetActive(true);
        totalCorrectOptions.Raise(totalCorrectoptions);
        isPointerUp = false;
    }

    public void SetSliderData(List<string> options)
    {
        m_slider.Min = 0;
        m_slider.Max = options.Count - 1;
        foreach (var (stop, option) in options.Index())
        {
            LabelAt(stop).Text = option;
            m_textobj[stop].LocalPosition = PlaceOf(stop, options.Count, m_sliderRect.Width);
        }
        foreach (var spare in m_textobj.Skip(options.Count))
        {
            spare.SetActive(false);
        }
    }

    public void SetSliderDataInvoke() => SetSliderData(m_options);

    public void SetSliderWholeNo() => m_slider.WholeNumbers = true;

    /// <summary>
    /// A label that is not a number yields null, which equals no correctValue.
    /// </summary>
    public bool IsRightValue(int index) => m_options[index].AsWholeNumber() == correctValue;

    public void OnPointerDown()
    {
        AnalyticsHandler.instance.LogBrindleEvent(EventName.QuestionScreen_Slide_Start);
        if (m_canClick && Stop > 0)
        {
            isPointerUp = false;
            m_sliderHandlePopup.RestoreAndShow();
            m_sliderValueText.Text = m_options[Stop];
        }
    }

    public void OnSliderValueChange()
    {
        if (!m_canClick)
        {
            return;
        }
        if (!m_sliderHandlePopup.IsActiveSelf && !isPointerUp)
        {
            m_sliderHandlePopup.RestoreAndShow();
        }
        // Back at rest the bubble closes, and clearing the flag lets the next drag open it again.
        if (Stop == 0)
        {
            m_sliderHandlePopup.SetActive(false);
            isPointerUp = false;
        }
        m_sliderValueText.Text = m_options[Stop];
    }

    public void OnPointerUp()
    {
        AnalyticsHandler.instance.LogBrindleEvent(EventName.QuestionScreen_Slide_End);
        if (!m_canClick)
        {
            return;
        }
        if (Stop == 0)
        {
            m_sliderHandlePopup.SetActive(false);
            return;
        }
        // Set before the verdict, because a wrong answer may send the handle home.
        isPointerUp = true;
        if (IsRightValue(Stop))
        {
            RightAnswer(Stop);
        }
        else if (m_options[Stop].AsWholeNumber() is not null)
        {
            // Reached for numeric labels alone; a release on a label without a number costs no
            // attempt.
            WrongAnswer(Stop);
        }
    }

    public void Reward() { }

    /// <summary>
    /// Centres the stops on the track: width 600 with 4 stops gives steps of 200, from -300 to 300.
    /// A single stop has no step and sits at the left end.
    /// </summary>
    private static Vec3 PlaceOf(int stop, int stops, float width) =>
        new(Maths.DivideOrZero(width, stops - 1) * stop - width / 2, LabelHeight, 0);

    private UiLabel LabelAt(int stop) => m_textobj[stop].Get<UiLabel>()!;
}
