/*
 * Guards leaving a question run with a yes/no panel that also shows progress. ShowMathsClosePopup
 * wires both buttons, opens the panel and picks the heart or coin picture, then hands over to
 * SetQuestionProgress for the fill and the texts. SetQuestionProgress can also be called alone to
 * refresh an open panel; it goes by whichever picture is active then, not by closePopUp.
 */
using Keys = Marrowvale.Learning.Shell.BrindleDynamicJsonKeys;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.IntroOutro;

/// <summary>Asks whether the child really wants to leave a run, and shows how far it has come.</summary>
public sealed class BrindleMathsClosePopup : Component
{
    public BRindleMathsClosePopupType closePopUp;
    public Node PopUpPanel = null!;
    public Node HeartObject = null!;
    public UiImage heartFiller = null!;
    public Node CoinObject = null!;
    public UiImage coinFiller = null!;
    public UiLabel questionProgressText = null!;
    public UiLabel questionHeaderText = null!;
    public UiButton noButton = null!;
    public UiButton yesButton = null!;

    public bool isShowing => PopUpPanel.IsActive;

    public static float ReturnPercentage(float first, float second) => Maths.DivideOrZero(first, second);

    public void ShowMathsClosePopup(
        int totalAttemped,
        int totalQuestion,
        BRindleMathsClosePopupType closePop,
        Action? callBack,
        Action? yes,
        Action? no
    )
    {
        // ReplaceWith keeps the callbacks of an earlier showing from running along with the new
        // ones.
        yesButton.Clicked.ReplaceWith(() =>
        {
            // The panel takes a moment to close, in which a second tap must not quit again.
            yesButton.Clicked.RemoveAll();
            PopUpPanel.Get<Tween.Utility.TweenPanel>()!.CloseDisable();
            yes?.Invoke();
        });
        // Unlike yes, this leaves the panel open and the handler in place; closing is up to the
        // callback.
        noButton.Clicked.ReplaceWith(() => no?.Invoke());
        closePopUp = closePop;
        PopUpPanel.SetActive(true);
        // NULL leaves both pictures as they were, so the one from an earlier showing can still be
        // filled.
        if (closePop != BRindleMathsClosePopupType.NULL)
        {
            HeartObject.SetActive(closePop == BRindleMathsClosePopupType.HEART);
            CoinObject.SetActive(closePop == BRindleMathsClosePopupType.COIN);
        }
        // Must follow the SetActive calls, because the image to fill is chosen by which picture is
        // active.
        SetQuestionProgress(totalAttemped, totalQuestion, callBack);
    }

    public void SetQuestionProgress(int totalAttempted, int tottalQuestion, Action? callBack)
    {
        // The heart wins if both are active, and with neither only the texts change. 3 of 4
        // questions fills the image to 0.75.
        var filler =
            HeartObject.IsActive ? heartFiller
            : CoinObject.IsActive ? coinFiller
            : null;
        filler?.FillAmount = ReturnPercentage(totalAttempted, tottalQuestion);
        questionHeaderText.Text =
            $"{Text(Keys.PreSchool_Shop_PopupHeader)}\n{Text(Keys.PreSchool_Shop_PopupSubHeader)}";
        questionProgressText.Text = $"{totalAttempted} of {tottalQuestion} {Text(Keys.PreSchool_Shop_PopupMiddleText)}";
        callBack?.Invoke();
    }

    private static string Text(string key) => Facade.LocalizeText(key);
}

/// <summary>The picture that fills up on the quit pop-up.</summary>
public enum BRindleMathsClosePopupType
{
    NULL,
    HEART,
    COIN,
}
