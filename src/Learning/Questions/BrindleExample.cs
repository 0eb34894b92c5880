/*
 * Connects sample buttons to the learning layer. An Ask method starts a run, and its reward comes
 * back later through RewardEvent to CollectReward, which adds it to Coins. The button methods,
 * apart from TestCrossPromotion, go through UnlessCovered, so a press does nothing while BrindleUI
 * is enabled.
 */
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Questions;

/// <summary>Shows a game's developer how to ask for each kind of run and collect its reward.</summary>
public sealed class BrindleExample : Component
{
    private const float CurrencyGoal = 80;

    public float Coins;
    public UiButton AskCurrencyGoalButton = null!;
    public UiLabel TogglePlayButtonText = null!;
    public UiLabel CoinsText = null!;

    private bool _isPlaying;
    private BrindleRewardSystem.RewardHandler? reward;

    public override void OnFirstFrame()
    {
        // RewardEvent is static and would keep this component reachable after it is gone, so the
        // delegate is stored for OnTearDown to remove.
        BrindleRewardSystem.RewardEvent += reward = CollectReward;
        BrindleUI.Instance.UIToggleEvent += PauseGame;
    }

    public override void OnTearDown() => BrindleRewardSystem.RewardEvent -= reward;

    /// <summary>
    /// Accepts rewards of any id, including the 0 handed out when a compulsory run is not yet due,
    /// which leaves Coins as it was.
    /// </summary>
    public void CollectReward(string rewardId, float rewardAmount)
    {
        Coins += rewardAmount;
        CoinsText.Text = Coins.AsText();
        BrindleObservabilityHandler.BrindleEndMoment(CompulsoryMoment);
    }

    public void ResetCoins() =>
        UnlessCovered(() =>
        {
            Coins = 0;
            CoinsText.Text = "0";
            // Coins is 0 by now, and 0 < 80, so the button becomes usable again.
            AskCurrencyGoalButton.Interactable = Coins < CurrencyGoal;
        });

    public void AskCompulsoryQuestion() =>
        UnlessCovered(() =>
        {
            if (!Family.IsPreschoolSelected())
            {
                BrindleRewardSystem.INSTANCE.StartCompulsoryQuestions("compulsory", 1, 1);
                return;
            }
            // This branch bypasses StartCompulsoryQuestions, so the press is not counted towards
            // the question frequency.
            Overlay.Hold();
            BrindleHomeGameScreen.Instance.RaiseWebTracingContent();
        });

    public void AskReviveQuestion() =>
        UnlessCovered(() =>
        {
            // The check shows the notice itself when it answers true, so nothing more is needed
            // here.
            if (!BrindleRewardSystem.TurnsAwayPreschooler())
            {
                BrindleRewardSystem.INSTANCE.StartReviveQuestions("revive", 2, 0, 1);
            }
        });

    /// <summary>
    /// The 1 is the reward for the whole run: over 2 questions it comes to 0.5 each.
    /// </summary>
    public void AskShopQuestion() => UnlessCovered(() => BrindleRewardSystem.INSTANCE.StartShopQuestions("shop", 2, 1));

    public void OpenShop() => UnlessCovered(() => BrindleShop.Instance.OpenShop());

    public void BackToNumbernook() =>
        UnlessCovered(() =>
        {
            BrindleHomeGameScreen.Instance.LogEvent(nameof(EventName.GameMenuParentBtnClk));
            BrindleNumbernook.Instance.ShowNumbernookPanel();
        });

    public void TogglePlaying() =>
        UnlessCovered(() =>
        {
            _isPlaying = !_isPlaying;
            TogglePlayButtonText.Text = _isPlaying ? "Stop Playing" : "Start Playing";
        });

    public void TestCrossPromotion() => BrindleCrossPromotion.Instance.TestCrossPromotion();

    /// <summary>Where a real game would hold still. The sample has nothing that moves.</summary>
    private static void PauseGame(bool covered) { }

    private static void UnlessCovered(Action action)
    {
        if (!BrindleUI.Instance.IsEnabled())
        {
            action();
        }
    }
}
