/*
 * Puts a question between the player and an action. Guard stores the action and InitLock draws a
 * question; the digit keys feed AddNumber, and the second digit brings the check. A right answer
 * closes the panel and runs the action, a wrong one empties the input and keeps the same question
 * open, and Close runs the denied callback instead. The callbacks are shared fields, so the latest
 * one set counts, and both endings clear them all.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>What the parental gate calls back.</summary>
public delegate void UnlockDelegate();

/// <summary>The parental gate: a question that a small child cannot answer, before anything that leaves the game.</summary>
public class KidLock : AdvancedBehaviour_Old
{
    /// <summary>The height of the gate's canvas in its own units, which is how far up the panel waits.</summary>
    public const float CanvasHeight = 500;

    /// <summary>
    /// The keys are looked up by these characters as node names. There is no key for 0, so an
    /// answer containing one could not be typed.
    /// </summary>
    private const string Digits = "123456789";
    private const int AnswerLength = 2;

    public static KidLock Instance = null!;

    private static readonly Vec3 Away = new(0, CanvasHeight);

    /// <summary>
    /// Paired with m_Answers by index, so both need the same order and length, and at least one
    /// entry for InitLock to pick.
    /// </summary>
    public string[] m_Questions = [];

    /// <summary>Two digits each, and never a 0.</summary>
    public string[] m_Answers = [];
    public ClipPlayer m_DeniedAnimation = null!;

    private Camera m_Camera = null!;
    private UiLabel m_QuestionText = null!;
    private UiLabel m_AnswerText = null!;
    private UnlockDelegate? m_DelegateUnlock;
    private UnlockDelegate? m_DelegateDenied;
    private UnlockDelegate? m_DelegateDialogShow;
    private int m_QuestionID;
    private string m_CurrentAnswer = "";
    private bool m_Opened;

    private Node Panel => Node["Panel"];

    /// <summary>Opens the gate, and acts only if it is answered.</summary>
    public static void Guard(UnlockDelegate action)
    {
        // Replaces the granted callback alone; a denied or shown callback set beforehand stays in
        // force for this opening.
        Instance.SetAccessGrantedDelegate(action);
        Instance.InitLock();
    }

    public override void OnFirstFrame()
    {
        InstanceStart(ref Instance);
        m_Camera = Node.Parent!["Camera"].Get<Camera>()!;
        (m_QuestionText, m_AnswerText) = (Panel["QuestionText"].Get<UiLabel>()!, Panel["AnswerText"].Get<UiLabel>()!);
        foreach (var key in Digits.Select(digit => Panel[digit.ToString()].Get<UiButton>()!))
        {
            key.Clicked.Add(() =>
            {
                // The digit is the key's own name, so renaming a key's node changes what it types.
                AddNumber(key.Name);
                GuiSounds.Click(Node);
            });
        }

        Panel["BackgroundBack"].Get<UiButton>()!.Clicked.Add(Close);
        Panel["Back"].Get<UiButton>()!.Clicked.Add(Close);
        Panel.LocalPosition = Away;
        ShowPanel(false);
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    public bool IsOpened() => m_Opened;

    public void SetAccessGrantedDelegate(UnlockDelegate? callback) => m_DelegateUnlock = callback;

    public void SetAccessDeniedDelegate(UnlockDelegate? callback) => m_DelegateDenied = callback;

    public void SetDialogShowDelegate(UnlockDelegate? callback) => m_DelegateDialogShow = callback;

    public void Clear() => m_DelegateUnlock = m_DelegateDenied = m_DelegateDialogShow = null;

    public void InitLock()
    {
        m_QuestionID = Rng.Range(0, m_Questions.Length);
        m_QuestionText.Text = m_Questions[m_QuestionID];
        // Close leaves a half-typed answer behind. Without this, a leftover 4 followed by a 2
        // would be checked as 42 after a single key.
        EmptyAnswer();
        EnableDialog(true);
    }

    public void EnableDialog(bool value)
    {
        StateManager.ShowStateElements(!value, "KidLock");
        // A gate that is already open does not slide again; InitLock then merely changes the
        // question and empties the input.
        if (m_Opened == value)
        {
            return;
        }

        m_Opened = value;
        if (value)
        {
            // Shown before it slides in, but hidden only when the slide out has finished, or the
            // movement would not be seen.
            ShowPanel(true);
        }

        TweenAdaptive
            .Begin(Panel)
            .DelayFrames(2)
            .LocalPosition(value ? Vec3.Zero : Away, 0.1f)
            .SmoothOut(0.3f)
            .SmoothIn(10)
            .FinishMethod(value ? ReportShown : () => ShowPanel(false))
            .Go();
    }

    public void AddNumber(string digit)
    {
        m_CurrentAnswer += digit;
        RedrawInput();
        CheckAnswer();
    }

    public void RedrawInput() => m_AnswerText.Text = m_CurrentAnswer;

    /// <summary>
    /// Runs after each digit: with 4 typed it returns and waits, with 42 it compares. Emptying a
    /// wrong answer lets the next digit start a new try, and the granted callback is kept for it.
    /// </summary>
    public void CheckAnswer()
    {
        if (m_CurrentAnswer.Length != AnswerLength)
        {
            return;
        }

        if (m_CurrentAnswer != m_Answers[m_QuestionID])
        {
            EmptyAnswer();
            GuiSounds.Play(MountainSounds.KidLockDenied, Node);
            m_DeniedAnimation.Play();
            return;
        }

        EnableDialog(false);
        GuiSounds.Play(MountainSounds.KidLockAccept, Node);
        Conclude(m_DelegateUnlock);
    }

    public void Close()
    {
        GuiSounds.Click(Node);
        EnableDialog(false);
        Conclude(m_DelegateDenied);
    }

    /// <summary>Clears before it calls, so that the callback may open the gate again.</summary>
    private void Conclude(UnlockDelegate? callback)
    {
        // The parameter already holds the callback, so emptying the fields does not lose it.
        Clear();
        callback?.Invoke();
    }

    private void ReportShown()
    {
        var callback = m_DelegateDialogShow;
        // Clears its own field alone, because the granted and denied callbacks are still needed
        // for the answer.
        m_DelegateDialogShow = null;
        callback?.Invoke();
    }

    private void EmptyAnswer()
    {
        m_CurrentAnswer = "";
        RedrawInput();
    }

    private void ShowPanel(bool shown)
    {
        Panel.SetActive(shown);
        m_Camera.Enabled = shown;
    }
}
