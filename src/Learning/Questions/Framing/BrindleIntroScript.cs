/*
 * Lays out the screen that precedes a run and counts its badges or tier buttons in with a sound. A
 * Set method comes first: it stores introType, chooses the panel and hooks a handler to the tween
 * of each badge or button shown. Activation then reads introType to pose the duck and arms the
 * close button. As each tween ends, its handler calls CountIn, which plays the sound and unhooks
 * that handler again.
 */
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;
using static Brindle.IntroOutro.IntroOutroType;
using Pose = Brindle.SpriteAnimation.MascotAnimationHandler.MascotAnimation;

namespace Brindle.IntroOutro;

/// <summary>The screen before the first question: the duck counts the questions, or offers the shop's tiers.</summary>
public sealed class BrindleIntroScript : Component
{
    /// <summary>
    /// Must be set before the node becomes active. It decides the pose, and also which of the two
    /// lists CountIn unhooks from.
    /// </summary>
    public IntroOutroType introType;
    public int questionLimit;
    public UiLabel introHeaderText = null!;
    public StateAnimator mascotAnimator = null!;
    public string IntroAnimName = "ItsLearningTime_Duck";
    public UiButton CloseButton = null!;
    public Node ShopPanelTouchBlocker = null!;
    public Node panelIntro_Compulsory = null!;
    public Node panelIntro_Shop = null!;

    /// <summary>The three number badges.</summary>
    public List<Node> containers_1 = [];

    /// <summary>The three tier buttons.</summary>
    public List<Node> containers_2 = [];
    public float mascotVolume = 0.5f;

    private Action? onClose;

    /// <summary>
    /// The position in this array is the position of the badge or button. These are named methods
    /// because removing a handler needs an equal delegate: a new array each time still matches,
    /// where new lambdas would not.
    /// </summary>
    private Action[] AppearHandlers =>
        [BrindleIntroScript_TweenCompleted, BrindleIntroScript_TweenCompleted1, BrindleIntroScript_TweenCompleted2];

    private List<Node> Containers => introType == INTRO_SHOPS ? containers_2 : containers_1;

    public override void OnActivate()
    {
        AddButtonListener();
        CloseButton.Interactable = true;
        MascotAnimationHandler.SetMascotName(nameof(MascotAnimationHandler.Mascot.Duck));
        // The shop's intro yields null here, which leaves the animator as it is. A custom shop
        // gets the Intro3 pose, as the manager lays it out as a revive intro.
        Pose? pose = introType switch
        {
            INTRO_COMPULSORY or INTRO_REVIVE or INTRO_POWERUPS => Pose.Intro3,
            Intro_PreSchool_Learning or Intro_PreSchool_PowerUps => Pose.Learning_Time_Tracing_Game,
            _ => null,
        };
        if (pose is { } state)
        {
            MascotAnimationHandler.ChangeAnimationState((int)MascotAnimationHandler.Mascot.Duck, state, mascotAnimator);
        }
    }

    /// <summary>Sets what the close button does, and also does it once.</summary>
    public void OnClick_CloseButton(Action? action)
    {
        onClose = action;
        onClose?.Invoke();
    }

    public void OnClick_123Button(Action? on123) { }

    public void OnClick_ABCButton(Action? onABC) { }

    /// <summary>
    /// Replaces the earlier listener, so repeated activation does not stack them. onClose is read
    /// at the press, so an action set later still counts. The button then stays disabled until the
    /// next activation.
    /// </summary>
    public void AddButtonListener() =>
        CloseButton.Clicked.ReplaceWith(() =>
        {
            onClose?.Invoke();
            CloseButton.Interactable = false;
        });

    public void SetIntroCompulsory(int questionsLimit, string text) =>
        SetCountedIntro(INTRO_COMPULSORY, questionsLimit, text);

    public void SetIntroRevive(int questionsLimit, string text) => SetCountedIntro(INTRO_REVIVE, questionsLimit, text);

    public void SetIntroPowerUps(int questionsLimit, string text) =>
        SetCountedIntro(INTRO_POWERUPS, questionsLimit, text);

    public void SetIntroShop(string text)
    {
        SetLayout(INTRO_SHOPS, text);
        // Blocks touches until the third button's tween has ended, so no tier can be chosen while
        // the buttons are still appearing.
        ShopPanelTouchBlocker.SetActive(true);
        // Goes by the size of the list, but AppearHandlers has three entries, so a fourth button
        // would be out of range.
        for (var index = 0; index < containers_2.Count; index++)
        {
            Hook(containers_2, index);
        }
    }

    public void SetIntroPreSchool(string text) => SetLayout(Intro_PreSchool_Learning, text, showsBadges: false);

    public void SetIntroPreSchoolPowerUps(string text) => SetLayout(Intro_PreSchool_PowerUps, text, showsBadges: false);

    /// <summary>Counts up to three; more questions read as a range.</summary>
    public void SetNumbersInContainer(int n)
    {
        // Each position stands for a badge, and null leaves that badge as it is. One question uses
        // the middle badge, two use the outer ones, and 7 reads as 1, -, 7. Zero or less fills
        // none.
        string?[] texts = n switch
        {
            <= 0 => [],
            1 => [null, "1"],
            2 => ["1", null, "2"],
            3 => ["1", "2", "3"],
            _ => ["1", "-", n.AsText()],
        };
        foreach (var (index, text) in texts.Index())
        {
            if (text is not null)
            {
                // Searches inactive nodes too, because SetCountedIntro has just hidden the badges.
                containers_1[index].GetBelow<UiLabel>(includeInactive: true)!.Text = text;
                containers_1[index].SetActive(true);
                Hook(containers_1, index);
            }
        }
    }

    public void SetShopQuestionsButtonsValues(List<BrindleShopDataClass> values, Action b1, Action b2, Action b3)
    {
        // Pairs button, tier and action by position and stops at the shortest list. The counts are
        // passed as they are now, so the tiers must be up to date before the call.
        foreach (var (button, tier, action) in containers_2.Zip(values, [b1, b2, b3]))
        {
            button
                .Get<BrindleShopButtonScript>()!
                .SetButtonValue(tier.totalQuestions, tier.totalAttemptedQuestions, tier.rewardValue, action);
        }
    }

    private void SetCountedIntro(IntroOutroType type, int questionsLimit, string text)
    {
        SetLayout(type, text);
        // SetNumbersInContainer only switches badges on. Without this, going from three questions
        // to one would leave the outer badges of the last run showing.
        containers_1.ForEach(badge => badge.SetActive(false));
        questionLimit = questionsLimit;
        SetNumbersInContainer(questionLimit);
        // A power-up intro is silent if laid out while its node is inactive; the other counted
        // intros play their sound either way.
        if (type != INTRO_POWERUPS || Node.IsActive)
        {
            MathsTemplateSoundManager.m_instance.PlayIntroScreenSound(mascotVolume);
        }
    }

    private void SetLayout(IntroOutroType type, string text, bool showsBadges = true)
    {
        introType = type;
        introHeaderText.Text = text;
        // A compulsory run offers no way to close its intro.
        CloseButton.Node.SetActive(type != INTRO_COMPULSORY);
        containers_1[0].Parent!.SetActive(showsBadges);
        panelIntro_Shop.SetActive(type == INTRO_SHOPS);
        panelIntro_Compulsory.SetActive(type != INTRO_SHOPS);
    }

    private void Hook(List<Node> containers, int index)
    {
        // Removing a handler that is not there does nothing, so this is harmless the first time.
        // If an earlier intro was hidden before its tween ended, it prevents a double hook and a
        // sound played twice.
        Unhook(containers, index);
        containers[index].Get<BrindleIntroTweener>()!.TweenCompleted += AppearHandlers[index];
    }

    private void Unhook(List<Node> containers, int index) =>
        containers[index].Get<BrindleIntroTweener>()!.TweenCompleted -= AppearHandlers[index];

    private void BrindleIntroScript_TweenCompleted() => CountIn(0);

    private void BrindleIntroScript_TweenCompleted1() => CountIn(1);

    /// <summary>
    /// The third position also lifts the touch blocker in the shop, so its tween is expected to be
    /// the last to end.
    /// </summary>
    private void BrindleIntroScript_TweenCompleted2()
    {
        CountIn(2);
        if (introType == INTRO_SHOPS)
        {
            ShopPanelTouchBlocker.SetActive(false);
        }
    }

    private void CountIn(int index)
    {
        // A tween may end while the screen is hidden. It then makes no sound, but the handler is
        // still removed below.
        if (Node.IsActive)
        {
            MathsTemplateSoundManager.m_instance.PlayCounterSound(mascotVolume);
        }
        Unhook(Containers, index);
    }
}

/// <summary>The kinds of question run, which differ in their intro and in how they can be left.</summary>
public enum IntroOutroType
{
    NULL,
    INTRO_COMPULSORY,
    INTRO_REVIVE,
    INTRO_POWERUPS,
    /// <summary>
    /// The only kind whose intro has no time limit and whose questions wait for a choice.
    /// </summary>
    INTRO_SHOPS,
    Intro_PreSchool_Learning,
    Intro_PreSchool_PowerUps,
    OUTRO,
    Ballon_Question,
    /// <summary>
    /// Shares the layout of the revive intro, but its progress is saved under the id of the custom
    /// shop.
    /// </summary>
    CUSTOM_SHOPS,
}
