using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Questions;

/// <summary>A tier of the coin shop: so many questions for so many coins, and how many are done.</summary>
public sealed class BrindleShopDataClass
{
    public int totalQuestions;
    public int totalAttemptedQuestions;
    public int rewardValue;
}

/// <summary>The button of one tier on the coin shop's intro.</summary>
public sealed class BrindleShopButtonScript : Component
{
    private const float ActionDelay = 1;
    private const float LockSeconds = 2;

    public int totalQuestions;
    public int totalAttemptedQuestions;
    public int rewardValue;
    public UiLabel questionsLabel = null!;
    public UiLabel rewardText = null!;
    public UiImage questionFillImage = null!;
    public UiButton shopButton = null!;
    public UiGroup canvasGroup = null!;

    public static float ReturnPercentage(float first, float second)
    {
        var ratio = Maths.DivideOrZero(first, second);
        EngineLog.Info(ratio.AsText());
        return ratio;
    }

    public override void OnActivate()
    {
        rewardText.Text = rewardValue.AsText();
        questionFillImage.FillAmount = ReturnPercentage(totalAttemptedQuestions, totalQuestions);
        questionsLabel.Text = $"{totalAttemptedQuestions} of {totalQuestions} Questions";
        // Closing the shop in the second after a press ends the routine that would have unlocked it.
        shopButton.Interactable = true;
        EnableEventSytem();
    }

    public void SetButtonValue(int totalQuestions, int totalAttemptedQuestions, int rewardValue, Action action)
    {
        this.totalQuestions = totalQuestions;
        this.totalAttemptedQuestions = totalAttemptedQuestions;
        this.rewardValue = rewardValue;
        shopButton.Clicked.ReplaceWith(() =>
        {
            canvasGroup.Interactable = false;
            StartRoutine(RunAfterPause(action));
            CallLater(EnableEventSytem, LockSeconds);
        });
    }

    public UiButton GetButton() => shopButton;

    public void EnableEventSytem() => canvasGroup.Interactable = true;

    private IEnumerator RunAfterPause(Action action)
    {
        shopButton.Interactable = false;
        yield return Wait.Seconds(ActionDelay);
        shopButton.Interactable = true;
        action();
    }
}
