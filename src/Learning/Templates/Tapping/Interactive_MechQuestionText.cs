/*
 * Shows one answer's text on a tappable card, with two sparks that its owner switches on and off.
 * SetWrongTween gives the card a wobble on later taps, and DisableBtn takes its button out of
 * play, either for 0.7 seconds or until EnableBtn is called.
 */
namespace Brindle.MathsTemplate;

/// <summary>One card of <see cref="Interactive_Mech"/>.</summary>
public sealed class Interactive_MechQuestionText : Component
{
    private const float WobbleSeconds = 0.2f;

    public UiLabel QuestionText = null!;
    public UiButton clicker = null!;
    public bool is_Right;
    public Node Spark = null!;
    public Node HintsSpark = null!;

    public bool GetIsRightanswer() => is_Right;

    public void SetQestiionText(string text) => QuestionText.Text = text;

    public void setSpark(bool shown) => Spark.SetActive(shown);

    public void setHintsSpark(bool shown) => HintsSpark.SetActive(shown);

    /// <summary>Makes the card wobble when it is tapped, once it has had time to appear.</summary>
    public void SetWrongTween() => CallLater(AddInvokeTween, 1.5f);

    public void AddInvokeTween() => clicker.Clicked.Add(WrongTween);

    /// <summary>
    /// Two scalings in sequence, done 0.7 seconds after the tap, as long as a brief lock lasts.
    /// </summary>
    public void WrongTween()
    {
        EngineLog.Info("here");
        ScreenTween.Scale(Node, new(0.7f, 0.73f, 0.7f), WobbleSeconds).Delayed(0.1f).Eased(Ease.OutBack);
        Node.ScaleTo(1, WobbleSeconds, delay: 0.5f, Ease.OutBack);
    }

    public void DisableBtn(bool permanent)
    {
        clicker.Interactable = false;
        // Without this, a brief lock's pending EnableBtn would reopen a card that has since been
        // locked permanently.
        CancelCall(nameof(EnableBtn));
        if (!permanent)
        {
            CallLater(EnableBtn, 0.7f);
        }
    }

    public void EnableBtn() => clicker.Interactable = true;
}
