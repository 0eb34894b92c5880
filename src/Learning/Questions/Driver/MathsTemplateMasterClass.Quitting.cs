/*
 * Handles the close button, its confirmation and the clean-up when a run stops early.
 * BindCloseButton decides which kinds of run can be quit from a question, and AskWhetherToQuit
 * leads either back to the shop's tiers or through CloseIntroOutro to the game. CloseIntroOutro
 * first clears the run with AbandonRun, then raises the exit event for its type.
 */
using Marrowvale.Learning.Questions;
using static Marrowvale.Learning.Questions.RunServices;

namespace Brindle.MathsTemplate;

// Leaving a run early, which never pays.
public sealed partial class MathsTemplateMasterClass
{
    public delegate void ExitHandler();

    public event ExitHandler? ExitShopEvent;
    public event ExitHandler? ExitReviveEvent;
    public event ExitHandler? ExitPowerUpsEvent;

    /// <summary>Stops the timers and sounds, as when the maths hub opens over the run.</summary>
    public void ExitMathstemplate()
    {
        // Panel, pending steps and batch stay as they are; AbandonRun is what removes them.
        record = false;
        MathsTemplateSoundManager.m_instance.StopAllSounds();
    }

    public void CloseIntroOutro()
    {
        CoverGame(false);
        AbandonRun();
        HideQuestionPanel();
        // Raised last, when the run is already cleared and hidden, so a handler does not meet a
        // half-closed run. Types without a case raise nothing.
        var exit = introOutroType switch
        {
            IntroOutroType.INTRO_REVIVE => ExitReviveEvent,
            IntroOutroType.INTRO_POWERUPS => ExitPowerUpsEvent,
            IntroOutroType.INTRO_SHOPS => ExitShopEvent,
            _ => null,
        };
        exit?.Invoke();
    }

    /// <summary>Calls off all that is left of a run, so that it cannot go on unseen.</summary>
    private void AbandonRun()
    {
        // Cancelled first, so that no delayed step brings up a question while the rest is taken
        // down.
        _steps.ForEach(step => step.Cancel());
        // Clears isLoadingScreen too: a batch that arrives later finds no run waiting, and
        // BatchArrived returns without calling a question.
        StopWaiting();
        ExitMathstemplate();
        LeaveQuestion();
        upperPanel.crossPressed = true;
        closeButton.Node.SetActive(false);
    }

    private void LeaveQuestion()
    {
        DestroyTemplate();
        upperPanel.Node.SetActive(false);
    }

    private void ListenToIntro()
    {
        if (introOutroType is IntroOutroType.Intro_PreSchool_Learning or IntroOutroType.Intro_PreSchool_PowerUps)
        {
            introOutroManager.Preschool_ABC += PreSchool_ABC;
            introOutroManager.Preschool_123 += PreSchool_123;
        }
        if (introOutroType != IntroOutroType.INTRO_COMPULSORY)
        {
            // Removing before adding keeps a single subscription when this runs again. A
            // compulsory run gets none, as it cannot be closed.
            introOutroManager.close_Bt -= CloseIntroOutro;
            introOutroManager.close_Bt += CloseIntroOutro;
        }
    }

    private void PreSchool_ABC() => LeaveQuestion();

    private void PreSchool_123() => LeaveQuestion();

    private void BindCloseButton()
    {
        // The button is shared between questions, so the old handler goes first; otherwise one
        // press would ask several times. Other types are left without a handler.
        closeButton.Clicked.RemoveAll();
        if (introOutroType is IntroOutroType.INTRO_REVIVE or IntroOutroType.CUSTOM_SHOPS or IntroOutroType.INTRO_SHOPS)
        {
            closeButton.Clicked.Add(AskWhetherToQuit);
        }
    }

    private void AskWhetherToQuit() =>
        introOutroManager.ShowMathsClosePopup(
            IsTierRun ? shopQuestionAttempted : questionCounter,
            IsTierRun ? totalShopQuestion : totalQuestionCount,
            introOutroType == IntroOutroType.INTRO_REVIVE
                ? BRindleMathsClosePopupType.HEART
                : BRindleMathsClosePopupType.COIN,
            OnShowPopupCallback: null,
            OnClickYes: IsTierRun ? ReturnToTiers : QuitToGame,
            OnClickNo: null
        );

    private void QuitToGame()
    {
        ExitReviveEvent?.Invoke();
        CloseIntroOutro();
    }

    private void ReturnToTiers()
    {
        ExitShopEvent?.Invoke();
        // Goes on to ShopQuestion and not CloseIntroOutro, so quitting a tier does not close the
        // whole intro.
        ShopQuestion();
    }
}
