using Marrowvale.Learning.Hub;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Questions;

/// <summary>The one door through which the game asks for a run of questions and hears that it is over.</summary>
public abstract partial class BrindleRewardSystem : Component
{
    private const int ReviveQuestions = 2;

    /// <summary>Null when the game runs without the learning layer.</summary>
    public static BrindleRewardSystem INSTANCE = null!;

    public SelectedQuestionCategory questionCategory;

    public delegate void RewardHandler(string rewardId, float totalRewardAmount);

    public delegate void QuestionAnsweredHandler(string rewardId, bool correct);

    /// <summary>Every reward reaches every handler, so each must check the id.</summary>
    public static event RewardHandler? RewardEvent;

    public static event QuestionAnsweredHandler? QuestionAnsweredEvent;

    public enum SelectedQuestionCategory
    {
        Compulsary,
        Revive,
        Shop,
    }

    public override void OnCreate()
    {
        if (INSTANCE != null)
        {
            EngineLog.Warning($"{GetType().Name} already exists!");
            Destroy();
            return;
        }
        INSTANCE = this;
    }

    public override void OnTearDown()
    {
        if (ReferenceEquals(INSTANCE, this))
        {
            INSTANCE = null!;
        }
    }

    /// <summary>Hands out the reward at once, or after a run of questions if one is due.</summary>
    public virtual void StartCompulsoryQuestions(string rewardId, int numberOfQuestions, float questionCurrencyValue)
    {
        BrindleObservabilityHandler.BrindleStartMoment(CompulsoryMoment);
        var count = BrindlePlayerPrefs.GetIntPrefs(BrindlePlayerPrefs.COM_FREQ) + 1;
        var isDue = count > Family.GameQuestionFrequency() || CameFromHomeScreen;
        BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.COM_FREQ, isDue ? 0 : count);
        if (!isDue)
        {
            GiveReward(rewardId, 0);
        }
        else if (Family.IsPreschoolSelected())
        {
            StartTracingBreak();
        }
        else
        {
            MathsTemplateMasterClass.Driver.CompulsaryQuestion(rewardId, numberOfQuestions);
            Enter(SelectedQuestionCategory.Compulsary);
        }
    }

    public void StartReviveQuestions(
        string rewardId,
        float currencyGoal,
        float currentCurrency,
        float questionCurrencyValue
    ) =>
        BrindleDownloadHandler.instance.IsInternetAvailable(connected =>
        {
            if (connected && !TurnsAwayPreschooler())
            {
                MathsTemplateMasterClass.Driver.ReviveQuestion(rewardId, ReviveQuestions);
                Enter(SelectedQuestionCategory.Revive);
            }
        });

    public void StartShopQuestions(string rewardId, int numberOfQuestions, float rewardValue)
    {
        if (TurnsAwayPreschooler())
        {
            return;
        }
        Overlay.ToggleWorkingScreen(true);
        BrindleDownloadHandler.instance.IsInternetAvailable(connected =>
        {
            if (connected)
            {
                _singleQuestions = false;
                _fixedReward = true;
                _reviveQuestions = false;
                _rewardId = rewardId;
                _questionCurrencyValue = rewardValue / numberOfQuestions;
                _questionsToAnswer = numberOfQuestions;
                MathsTemplateMasterClass.Driver.CustomShop(rewardId, numberOfQuestions, rewardValue);
                Enter(SelectedQuestionCategory.Shop);
            }
            Overlay.ToggleWorkingScreen(false);
        });
    }

    public void GiveReward(string rewardId, float totalRewardAmount) =>
        RewardEvent?.Invoke(rewardId, totalRewardAmount);

    public void QuestionAnswered(string rewardId, bool correct) => QuestionAnsweredEvent?.Invoke(rewardId, correct);

    public int GetQuestionsAnswered(string rewardId) => RewardProgress.Of(rewardId);

    public virtual bool IsActive() => Node.Children.Count > 0;

    /// <summary>Tells a pre-school player that revive and shop runs are for maths players.</summary>
    /// <returns>Whether the player is one.</returns>
    internal static bool TurnsAwayPreschooler()
    {
        if (!Family.IsPreschoolSelected())
        {
            return false;
        }
        ShowNotice("ShopScreen_ShopQuestion_Header", "ShopScreen_ShopQuestion_Body");
        return true;
    }

    internal void Enter(SelectedQuestionCategory category)
    {
        questionCategory = category;
        CoverGame(true);
    }

    private static void StartTracingBreak()
    {
        BrindleUI.Instance.Toggle(true);
        Overlay.ToggleWorkingScreen(true);
        BrindleHomeGameScreen.Instance.RaiseWebTracingContent();
    }
}
