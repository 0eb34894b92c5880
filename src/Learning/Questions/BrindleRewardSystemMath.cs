/*
 * Counts the answers of a run and closes it with an end panel. AnsweredQuestion records an answer,
 * GoToNextQuestion asks again or fills the end panel, and AllQuestionsCompleted pays out and
 * uncovers the game; GiveUp goes straight to that last step. The payout is the value per question
 * times the right answers, and a fixed reward is also held back until ShowCoins has set
 * shouldReward. RewardProgress names the stored counts, which BrindleShop reads to draw its tiers.
 */
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Questions;

/// <summary>The reward system of the first scene. What it adds to its base is the older run's counting and end panel.</summary>
public class BrindleRewardSystemMath : BrindleRewardSystem
{
    private const string CorrectAnswersKey = "brindle_correctanswers";
    private const string ProgressPath = "AvatarPanel/ProgressContainer";

    public Node _endPanel = null!;
    public UiImage _questionIconImageEndPanel = null!;
    public UiLabel _startTextEndPanel = null!;
    public UiLabel _speechbubbleTextEndPanel = null!;
    public UiLabel _titleTextEndPanel = null!;
    public UiImage? _avatarImageEndPanel;
    public Sprite? _iconLockOpen;

    private bool shouldReward;
    /// <summary>
    /// Remembers that the run was given up from the start panel, which keeps LogUnlock from
    /// reporting a revive as unlocked.
    /// </summary>
    private bool startPanelWasActive;
    private bool confirmCancelButtonClick;

    /// <summary>
    /// At 6 coins a question, 5 right answers give 30. Wrong answers take nothing away.
    /// </summary>
    private static float Collected => _questionCurrencyValue * _rigthAnswers;

    public override void ContinueQuestions()
    {
        _endPanel.SetActive(false);
        AskNextQuestion();
    }

    public override void GiveUp()
    {
        BrindleAudioManager.IN_UI = false;
        // Has to be read before the next line hides the panel. The |= keeps an earlier true until
        // CancelFromReviveScreen resets it.
        startPanelWasActive |= _startPanel is { IsActiveSelf: true };
        _startPanel?.SetActive(false);
        _endPanel.SetActive(false);
        PlayerInterface.GetInstance.HasToMoveNextSubtopic(false);
        // Giving up still pays for the right answers so far when the reward is not fixed.
        AllQuestionsCompleted();
    }

    public override void AnsweredQuestion(bool correct, bool finished)
    {
        if (correct)
        {
            _rigthAnswers++;
            // A running total across runs, apart from _rigthAnswers, which counts towards the
            // current goal.
            StoreNow(CorrectAnswersKey, BrindlePlayerPrefs.GetIntPrefs(CorrectAnswersKey) + 1);
        }
        else
        {
            _wrongAnswers++;
        }
        // A wrong last answer can still bring the winning sound if the goal has been met, but not
        // in a single-question run.
        if (finished && _rigthAnswers >= _questionsToAnswer && (correct || !_singleQuestions))
        {
            BrindleAudioManager.Instance.Play("highscore_win");
        }
        if (correct && _fixedReward)
        {
            // Writes the count itself and does not add to the stored one, so the two agree after
            // each right answer.
            StoreNow(RewardProgress.KeyOf(_rewardId), _rigthAnswers);
        }
        // Raised after the store, because BrindleShop redraws from the stored count when it hears
        // this.
        QuestionAnswered(_rewardId, correct);
    }

    public override void GoToNextQuestion()
    {
        // With a goal of 3, 2 right answers lead to another question; 3, or a cancelled run, lead
        // on to the end panel.
        if (_rigthAnswers < _questionsToAnswer && !_canceledQuestions)
        {
            AskNextQuestion();
            return;
        }
        ShowProgress(GetQuestionCounterProgress());
        if (_singleQuestions)
        {
            ShowPraise("compulsory", _iconLockOpen, "Learning_Ingame_KEY_GAME_UNLOCK");
        }
        else if (_fixedReward)
        {
            ShowCoins();
        }
        else
        {
            ShowPraise("revive", ReviveIconImage, "Learning_Ingame_KEY_AMAZING");
        }
        _endPanel.SetActive(true);
        NoteReturnToGame();
    }

    public override void AllQuestionsCompleted()
    {
        if (!_fixedReward)
        {
            LogUnlock();
            GiveReward(_rewardId, Collected);
        }
        else if (shouldReward)
        {
            // Cleared before paying, so that a second call cannot hand out the same reward again.
            shouldReward = false;
            // The progress goes back to 0 before the reward is raised, since BrindleShop redraws
            // its tiers from it while handling that event.
            StoreNow(RewardProgress.KeyOf(_rewardId), 0);
            GiveReward(_rewardId, Collected);
            LogEvent(EventName.ShopScreenGameUnlocked);
        }
        NoteReturnToGame();
        // The layer stays up when the home games panel is showing. Without a Numbernook the
        // comparison is null != true, so the game is uncovered.
        if (BrindleNumbernook.Instance.OrNull()?._homeGamesPanel.IsActive != true)
        {
            BrindleUI.Instance.Toggle(false);
        }
        confirmCancelButtonClick = false;
        BrindleAudioManager.PlayMusic = true;
    }

    /// <summary>The gap leaves room for the picture of a coin.</summary>
    public override string GetCollectedText(bool largeFont) => (largeFont ? "+    " : "+      ") + Collected.AsText();

    public void CancelFromReviveScreen()
    {
        if (startPanelWasActive)
        {
            LogEvent(EventName.CancelBtnFromReviveScreen);
            startPanelWasActive = false;
        }
    }

    public void ConfirmCancelButton()
    {
        // Set before GiveUp, because LogUnlock reads it during that call and AllQuestionsCompleted
        // resets it at the end.
        confirmCancelButtonClick = true;
        LogEvent(EventName.ConfirmCancelQuestionBtn_Clk);
        GiveUp();
        BrindleQuestionsBase.Instance.QuestionPanel.SetActive(false);
        BrindleQuestionsBase.Instance.VisualHintCreator?.ResetPanel();
        NoteReturnToGame();
    }

    public void ChangeSubtopicSuccess(string answer) => EngineLog.Info("The subtopic was changed");

    public void ChangeSubtopicFailure(string answer, int status) =>
        EngineLog.Info($"The subtopic was not changed: {status}");

    public IEnumerator YesButtonCorutine()
    {
        yield return Wait.Seconds(1);
    }

    /// <summary>
    /// Saves at once, so that an answer is not lost if the game stops before the next regular save.
    /// </summary>
    private static void StoreNow(string key, int value)
    {
        BrindlePlayerPrefs.SavePrefs(key, value);
        StoredSettings.Learning.Save();
    }

    private static void NoteReturnToGame() => Controller.previousScreen = BrindleScreenNames.In_GameScreen;

    private void LogUnlock()
    {
        if (questionCategory == SelectedQuestionCategory.Compulsary)
        {
            LogEvent(EventName.GameUnlocked);
        }
        else if (
            questionCategory == SelectedQuestionCategory.Revive
            && !startPanelWasActive
            && !confirmCancelButtonClick
        )
        {
            LogEvent(EventName.ReviveScreenGameUnlocked);
        }
    }

    /// <summary>
    /// Takes a share from 0 to 1: 0.5 shows "50%" and clips a filling 200 wide to 100. At 0 the
    /// filling is switched off and the width is left alone.
    /// </summary>
    private void ShowProgress(float share)
    {
        var container = _endPanel[ProgressPath];
        container["ProgressText"].Get<UiLabel>()!.Text = (share * 100).AsText() + "%";
        var bar = container["Progress"];
        var filling = bar.Children[0];
        filling.Get<UiImage>()!.Enabled = share != 0;
        if (share != 0)
        {
            bar.UiRect.Width = share * filling.UiRect.Width;
            bar.Get<UiClip>()!.Enabled = true;
        }
    }

    private void ShowPraise(string sound, Sprite? icon, string textKey)
    {
        BrindleAudioManager.Instance.Play(sound);
        _questionIconImageEndPanel.Sprite = icon;
        _questionIconImageEndPanel.Enabled = true;
        _speechbubbleTextEndPanel.Text = _titleTextEndPanel.Text = LocalisationHandler.Localise(textKey);
    }

    private void ShowCoins()
    {
        ShowPraise("shop", ShopIconImage, "Learning_Ingame_KEY_WELL_DONE");
        // ShowPraise has just switched the icon on and written the title, so both changes must
        // come after it.
        _questionIconImageEndPanel.Enabled = !CameFromHomeScreen;
        _titleTextEndPanel.Text = "+ " + LocalisationHandler.Localise("Learning_Ingame_KEY_COINS");
        BrindleQuestionsBase.Instance.QuestionPanel.SetActive(false);
        // Arms the payout that AllQuestionsCompleted makes for a fixed reward.
        shouldReward = true;
    }
}

/// <summary>Where the questions done towards a reward are stored, so that a long run can be continued another day.</summary>
public static class RewardProgress
{
    public const string GoldSmall = "goldsmall";
    public const string GoldMedium = "goldmedium";
    public const string GoldLarge = "goldlarge";

    public static string KeyOf(string rewardId) => "BrindleReward-" + rewardId;

    /// <summary>Without the hyphen: a custom shop's progress is apart from that of a tier of the same name.</summary>
    public static string CustomShopKeyOf(string rewardId) => "BrindleReward" + rewardId;

    /// <summary>
    /// Reads the hyphenated key only, so progress in a custom shop is not included.
    /// </summary>
    public static int Of(string rewardId) => BrindlePlayerPrefs.GetIntPrefs(KeyOf(rewardId));
}
