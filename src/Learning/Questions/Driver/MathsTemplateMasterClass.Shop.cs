/*
 * Sells question runs for coins and keeps the number of finished questions in the player prefs, so
 * a run resumes where it stopped. ShopQuestion copies the saved counts into the tiers, gives them
 * to the intro with three callbacks and opens a run with no questions yet. The chosen callback
 * reaches StartTier, which sets the real counts and calls CallQuestion. BookShopProgress adds one
 * to the saved count of the running tier or custom shop.
 */
using Marrowvale.Learning.Questions;
using Keys = Marrowvale.Learning.Shell.BrindleDynamicJsonKeys;

namespace Brindle.MathsTemplate;

// Runs for coins, whose progress outlasts a quit.
public sealed partial class MathsTemplateMasterClass
{
    /// <summary>
    /// Indexed by the number of a ShopType and zipped with brindleShopButtons, so all three must
    /// keep the same order or progress lands on another tier.
    /// </summary>
    private static readonly string[] TierIds =
    [
        RewardProgress.GoldSmall,
        RewardProgress.GoldMedium,
        RewardProgress.GoldLarge,
    ];

    /// <summary>The tiers, in the order of <see cref="ShopType"/>.</summary>
    public List<BrindleShopDataClass> brindleShopButtons = [];

    private ShopType shopType;
    private int totalShopQuestion;
    private int shopQuestionAttempted;
    private string customShopString = "";

    public enum ShopType
    {
        GoldSmall,
        GoldMedium,
        GoldLarge,
    }

    private bool IsTierRun => introOutroType == IntroOutroType.INTRO_SHOPS;

    private BrindleShopDataClass Tier => brindleShopButtons[(int)shopType];

    /// <summary>Offers the three tiers. The questions begin when one is chosen.</summary>
    public void ShopQuestion()
    {
        // The saved counts must be in the tiers before the next call passes them on to the
        // buttons.
        UpdateShopData();
        SetShopQuestionData();
        StartWithIntro(0, Keys.PreSchool_Shop_Intro, Keys.PreSchool_Shop_Outro, IntroOutroType.INTRO_SHOPS);
    }

    public void CustomShop(string rewardId, int numberOfQuestions, float rewardVal)
    {
        rewardID = customShopString = rewardId;
        rewardValue = rewardVal;
        StartWithIntro(
            numberOfQuestions,
            Keys.PreSchool_Shop_Intro,
            Keys.PreSchool_Shop_Outro,
            IntroOutroType.CUSTOM_SHOPS
        );
        // Must follow StartWithIntro, which sets the counter to 0. The first question waits for
        // the intro, so the saved count is in place by then.
        questionCounter = BrindlePlayerPrefs.GetIntPrefs(RewardProgress.CustomShopKeyOf(rewardId));
    }

    public void ShopButton_GoldSmall() => StartTier(ShopType.GoldSmall);

    public void ShopButton_GoldMedium() => StartTier(ShopType.GoldMedium);

    public void ShopButton_GoldLarge() => StartTier(ShopType.GoldLarge);

    public void ShopButton_Game(string rewardId) => ShopButton_GoldSmall();

    private void UpdateShopData()
    {
        foreach (var (tier, id) in brindleShopButtons.Zip(TierIds))
        {
            tier.totalAttemptedQuestions = RewardProgress.Of(id);
        }
    }

    private void SetShopQuestionData() =>
        introOutroManager.SetIntroShopValuesToList(
            brindleShopButtons,
            ShopButton_GoldSmall,
            ShopButton_GoldMedium,
            ShopButton_GoldLarge
        );

    /// <summary>
    /// CallQuestion compares the two counters set here: with 4 of 10 done, the run starts at 4 and
    /// ends at 10.
    /// </summary>
    private void StartTier(ShopType type)
    {
        shopType = type;
        rewardID = TierIds[(int)type];
        totalQuestionCount = totalShopQuestion = Tier.totalQuestions;
        questionCounter = shopQuestionAttempted = Tier.totalAttemptedQuestions;
        CallQuestion();
    }

    private void BookShopProgress()
    {
        if (IsTierRun)
        {
            OnShopQuestionComplete();
        }
        else if (introOutroType == IntroOutroType.CUSTOM_SHOPS)
        {
            OnCustomShopQuestionComplete();
        }
    }

    private void OnShopQuestionComplete() => Advance(RewardProgress.KeyOf(TierIds[(int)shopType]), Tier.totalQuestions);

    private void OnCustomShopQuestionComplete() =>
        Advance(RewardProgress.CustomShopKeyOf(customShopString), totalQuestionCount);

    /// <summary>
    /// Counts from the saved value and goes back to 0 at the total. With a total of 5, a saved 3
    /// becomes 4, and a saved 4 becomes 0, so the next run starts afresh. questionCounter stays as
    /// it is.
    /// </summary>
    private void Advance(string key, int total)
    {
        var done = BrindlePlayerPrefs.GetIntPrefs(key) + 1;
        shopQuestionAttempted = done >= total ? 0 : done;
        BrindlePlayerPrefs.SavePrefs(key, shopQuestionAttempted);
    }
}
