/*
 * Runs a shop panel whose small, medium and large tiers each start a run of questions for coins.
 * The tier methods go through Choose, which turns preschool players away, logs the press and
 * passes the tier's id, length and coins to BrindleRewardSystem. Answers and rewards come back as
 * static events, and either one redraws all three tiers from the counts in RewardProgress.
 * BrindleProgressBar draws how far a single tier has come.
 */
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Questions.RunServices;
using Keys = Marrowvale.Learning.Shell.BrindleDynamicJsonKeys;

namespace Marrowvale.Learning.Questions;

/// <summary>A panel of three tiers, each of which pays coins for a run of questions.</summary>
public sealed class BrindleShop : Component
{
    /// <summary>
    /// Coins for the whole tier. At the default lengths the longer runs pay better per question: 30
    /// / 5 = 6, 120 / 15 = 8 and 300 / 30 = 10.
    /// </summary>
    public const int SmallCoins = 30;
    public const int MediumCoins = 120;
    public const int LargeCoins = 300;

    /// <summary>What the large tier's remainder is counted from, whatever its length has been set to.</summary>
    private const int LargeTierTotal = 30;

    public static BrindleShop Instance = null!;

    public bool DoNotDestroyOnLoad = true;
    public UiLabel extraCoinText = null!;
    /// <summary>
    /// Changing a length changes the worth of each question, while the tier's coins stay the same.
    /// </summary>
    public int _smallQuestionCount = 5;
    public int _mediumQuestionCount = 15;
    public int _largeQuestionCount = 30;

    private Node _shopPanel = null!;
    private BrindleProgressBar _smallProgress = null!;
    private BrindleProgressBar _mediumProgress = null!;
    private BrindleProgressBar _largeProgress = null!;
    private LocaliseText _smallQuestionCountText = null!;
    private LocaliseText _mediumQuestionCountText = null!;
    private LocaliseText _largeQuestionCountText = null!;
    private BrindleRewardSystem.QuestionAnsweredHandler? reward;

    public delegate void ExitShopHandler();

    public event ExitShopHandler? ExitShopEvent;

    public UiImage? _avatarImageShopPanel { get; private set; }

    public override void OnCreate()
    {
        // The duplicate leaves before it looks up any nodes, so the first shop stays the one in
        // Instance.
        if (Instance != null)
        {
            EngineLog.Warning("Multiple instances of BrindleShop detected. Removing this one.");
            Destroy();
            return;
        }
        Instance = this;
        if (DoNotDestroyOnLoad)
        {
            Stage.Keep(Node);
        }
        _shopPanel = Node["ShopPanel"];
        (_smallProgress, _smallQuestionCountText) = FindTier("small");
        (_mediumProgress, _mediumQuestionCountText) = FindTier("medium");
        (_largeProgress, _largeQuestionCountText) = FindTier("large");
        // The avatar is optional: without that node the property stays null.
        _avatarImageShopPanel = _shopPanel.Find("Avatar/Image")?.Get<UiImage>();
    }

    public override void OnFirstFrame()
    {
        // The delegate is kept so that OnDeactivate can remove it. Rewards are followed for
        // longer, until OnTearDown.
        BrindleRewardSystem.QuestionAnsweredEvent += reward = QuestionAnswered;
        BrindleRewardSystem.RewardEvent += Reward;
    }

    public override void OnDeactivate() => BrindleRewardSystem.QuestionAnsweredEvent -= reward;

    public override void OnTearDown() => BrindleRewardSystem.RewardEvent -= Reward;

    /// <summary>Opens the coin shop's intro, which has tiers of its own, and not this panel.</summary>
    public void OpenShop()
    {
        // A preschool player gets a notice, whereas a player in another subject than maths sees
        // nothing happen.
        if (!TurnsAwayPreschooler() && Facade.IsMathSubject())
        {
            MathsTemplateMasterClass.Driver.ShopQuestion();
            BrindleRewardSystem.INSTANCE.Enter(BrindleRewardSystem.SelectedQuestionCategory.Shop);
        }
    }

    public void CloseShop()
    {
        _shopPanel.SetActive(false);
        CoverGame(false);
        // Handlers run after the game has been uncovered but before previousScreen is changed.
        ExitShopEvent?.Invoke();
        SendEvent(nameof(EventName.ShopScreenCancel_Clk));
        Controller.previousScreen = BrindleScreenNames.In_GameScreen;
    }

    public void GoldSmall() =>
        Choose(EventName.SmallRewardBtn_Clk, RewardProgress.GoldSmall, _smallQuestionCount, SmallCoins);

    public void GoldMedium() =>
        Choose(EventName.MediumRewardBtn_Clk, RewardProgress.GoldMedium, _mediumQuestionCount, MediumCoins);

    public void GoldLarge() =>
        Choose(EventName.LargeRewardBtn_Clk, RewardProgress.GoldLarge, _largeQuestionCount, LargeCoins);

    public void GoToNumbernook() => BrindleNumbernook.Instance.ShowNumbernookPanel();

    /// <summary>
    /// Works from stored counts and keeps no tally of its own, so it may be called at any time once
    /// OnCreate has found the tiers.
    /// </summary>
    public void UpdateShop()
    {
        ShowTier(_smallProgress, _smallQuestionCountText, RewardProgress.GoldSmall, _smallQuestionCount);
        ShowTier(_mediumProgress, _mediumQuestionCountText, RewardProgress.GoldMedium, _mediumQuestionCount);
        ShowTier(
            _largeProgress,
            _largeQuestionCountText,
            RewardProgress.GoldLarge,
            _largeQuestionCount,
            LargeTierTotal
        );
        extraCoinText.Text = LocalisationHandler.Localise(Keys.Generic_Generic_ExtraCoins);
    }

    public void SendEvent(string eventName) => LogEvent(eventName);

    /// <summary>
    /// Separate from the reward system's check of the same name, because it shows a different
    /// notice.
    /// </summary>
    private static bool TurnsAwayPreschooler()
    {
        if (!Family.IsPreschoolSelected())
        {
            return false;
        }
        ShowNotice(Keys.Generic_Generic_KEY_WARN_UPDATE_HEADER, "PreSchool_Shop_ShopQuestionPopUp");
        return true;
    }

    /// <summary>
    /// For a tier of 15 with 4 done, 11 remain, the bar is set to 4 and the label starts with
    /// "4/15". With none done, remaining equals count, so the bar is hidden and the label starts
    /// with "15".
    /// </summary>
    private static void ShowTier(BrindleProgressBar bar, LocaliseText label, string id, int count, int? total = null)
    {
        var done = RewardProgress.Of(id);
        var remaining = (total ?? count) - done;
        var questions = LocalisationHandler.Localise(Keys.Learning_Ingame_KEY_MULTIQUESTION);
        if (remaining == count)
        {
            bar.HideProgressBar();
            label.Text = $"{remaining} {questions}";
            return;
        }
        bar.SetProgressBar(count - remaining);
        label.Text = $"{done}/{count} {questions}";
    }

    /// <summary>
    /// The name must match a node under ItemPanel that carries a progress bar and has a
    /// QuestionCountText child.
    /// </summary>
    private (BrindleProgressBar, LocaliseText) FindTier(string name)
    {
        var tier = _shopPanel["ItemPanel"][name];
        return (tier.Get<BrindleProgressBar>()!, tier["QuestionCountText"].Get<LocaliseText>()!);
    }

    /// <summary>
    /// The coins are the total for the run; StartShopQuestions divides them by the number of
    /// questions.
    /// </summary>
    private void Choose(EventName eventName, string rewardId, int questions, int coins)
    {
        if (!TurnsAwayPreschooler())
        {
            LogEvent(eventName);
            BrindleRewardSystem.INSTANCE.StartShopQuestions(rewardId, questions, coins);
        }
    }

    /// <summary>
    /// Neither the id nor the result matters, because the new count has been stored before the
    /// event is raised.
    /// </summary>
    private void QuestionAnswered(string rewardId, bool correct) => UpdateShop();

    private void Reward(string rewardId, float amount) => UpdateShop();
}

/// <summary>How far a tier of the shop panel has come, with the number riding on the end of the bar.</summary>
public sealed class BrindleProgressBar : Component
{
    public Node ProgressContainer = null!;
    public UiRect ProgressText = null!;

    /// <summary>Clips its first child, which is the bar at its full length.</summary>
    public UiRect ProgressBar = null!;
    /// <summary>
    /// The progress at which the bar reaches its full length. It is set apart from the tier lengths
    /// in BrindleShop and has to agree with them.
    /// </summary>
    public int MaxQuestions;
    public float ProgressTextStartX;

    private UiImage FullBar => ProgressBar.Node.Children[0].Get<UiImage>()!;

    public void SetProgressBar(int progress)
    {
        // Inactive objects are searched too, since the label may still be hidden until the
        // container is switched on below.
        ProgressText.GetBelow<UiLabel>(includeInactive: true)!.Text = progress.AsText();
        // With 4 of 15 done and a full bar 300 wide, the visible length is 80.
        var length = Maths.DivideOrZero(progress, MaxQuestions) * FullBar.Rect.Width;
        ProgressBar.Size = new(length, FullBar.Rect.Height);
        ProgressBar.Get<UiClip>()!.Enabled = true;
        FullBar.Enabled = true;
        // Moves the number by the same length, so that it sits at the end of the visible part. The
        // height is kept.
        ProgressText.AnchoredPosition = new(ProgressTextStartX + length, ProgressText.AnchoredPosition.Y);
        ProgressContainer.SetActive(true);
    }

    /// <summary>
    /// Only the bar's image is switched off; SetProgressBar switches it on again.
    /// </summary>
    public void HideProgressBar() => FullBar.Enabled = false;
}
