using Marrowvale.Learning.Questions;

namespace Brindle.IntroOutro;

/// <summary>Frames a run with its intro and outro, and owns the pop-up that asks before a quit.</summary>
public sealed class BrindleIntroOutroManager : Component
{
    /// <summary>How long the intro and the outro each take.</summary>
    public const float ScreenSeconds = 6;

    public Template landscape = null!;
    public Template portrait = null!;
    public Template closeLandscapePopup = null!;
    public Template closePortraitPopup = null!;

    private Node CurrentScreenType = null!;
    private Node CloseScreenType = null!;
    private BrindleIntroScript brindleIntroScript = null!;
    private BrindleOutroScript brindleOutroScript = null!;
    private BrindleMathsClosePopup brindleMathsClosePopup = null!;
    private int? tweenId1;
    private int? tweenId2;

    public event Action? close_Bt;

    // The pre-school intro has lost its two buttons, so there is nothing to listen to.
    public event Action? Preschool_ABC
    {
        add { }
        remove { }
    }

    public event Action? Preschool_123
    {
        add { }
        remove { }
    }

    public SCREENTYPE sceenType { get; private set; }

    public List<BrindleShopDataClass> shopButtonsValues { get; private set; } = [];

    private BrindleIntroOutroDisabled AutoHide => CurrentScreenType.Get<BrindleIntroOutroDisabled>()!;

    public override void OnCreate()
    {
        var (width, height) = Screen.Size;
        sceenType = width < height ? SCREENTYPE.PORTRAIT : SCREENTYPE.LANDSCAPE;
        CurrentScreenType = (sceenType == SCREENTYPE.PORTRAIT ? portrait : landscape).Spawn(Node);
        CloseScreenType = (sceenType == SCREENTYPE.PORTRAIT ? closePortraitPopup : closeLandscapePopup).Spawn(Node);
        brindleIntroScript = CurrentScreenType.GetBelow<BrindleIntroScript>(includeInactive: true)!;
        brindleOutroScript = CurrentScreenType.GetBelow<BrindleOutroScript>(includeInactive: true)!;
        brindleMathsClosePopup = CloseScreenType.Get<BrindleMathsClosePopup>()!;
        brindleIntroScript.OnClick_CloseButton(OnCloseButtonClick);
        brindleIntroScript.OnClick_123Button(OnPreSchool123ButtonClick);
        brindleIntroScript.OnClick_ABCButton(OnPreSchoolABCButtonClick);
    }

    public override void OnDeactivate() => StopAllRoutines();

    public void SetIntroQuestion(
        int questionsLimit,
        string headerText,
        IntroOutroType introOutroType,
        Action? setSuccess = null
    )
    {
        brindleOutroScript.Node.SetActive(false);
        switch (introOutroType)
        {
            case IntroOutroType.INTRO_COMPULSORY:
                AutoHide.Enabled = true;
                brindleIntroScript.SetIntroCompulsory(questionsLimit, headerText);
                break;
            case IntroOutroType.INTRO_REVIVE or IntroOutroType.CUSTOM_SHOPS:
                AutoHide.Enabled = true;
                brindleIntroScript.SetIntroRevive(questionsLimit, headerText);
                break;
            case IntroOutroType.INTRO_POWERUPS:
                AutoHide.Enabled = true;
                brindleIntroScript.SetIntroPowerUps(questionsLimit, headerText);
                break;
            case IntroOutroType.INTRO_SHOPS:
                AutoHide.Enabled = false;
                AutoHide.wipeScreen.SetActive(false);
                brindleIntroScript.SetIntroShop(headerText);
                break;
        }
        setSuccess?.Invoke();
    }

    public void SetIntroShopValuesToList(List<BrindleShopDataClass> values, Action b1, Action b2, Action b3)
    {
        shopButtonsValues = values;
        brindleIntroScript.SetShopQuestionsButtonsValues(values, b1, b2, b3);
    }

    public void SetOutro(string headerText, IntroOutroType introOutroType, Action? setSuccess = null)
    {
        AutoHide.Enabled = true;
        brindleOutroScript.SetOutro(headerText);
        brindleIntroScript.Node.SetActive(false);
        setSuccess?.Invoke();
    }

    /// <param name="end">Runs after six seconds, unless the intro was closed or played again meanwhile.</param>
    public void PlayIntroScreen(Action? end)
    {
        EngineLog.Error("PlayIntroScreen call");
        ShowAfresh(brindleIntroScript.Node);
        ScreenTween.Cancel(tweenId1);
        tweenId1 = ScreenTween.CallLater(this, ScreenSeconds, () => EndIntro(end)).Id;
    }

    /// <param name="end">Runs after six seconds, unless the outro was closed or played again meanwhile.</param>
    public void PlayOutroScreen(Action? end)
    {
        // The run has been won, so the question whether to give it up is moot.
        brindleMathsClosePopup.PopUpPanel.SetActive(false);
        brindleIntroScript.Node.SetActive(false);
        ShowAfresh(brindleOutroScript.Node);
        ScreenTween.Cancel(tweenId2);
        tweenId2 = ScreenTween
            .CallLater(this, ScreenSeconds, () => checkObjectDisabled(brindleOutroScript.Node, _ => end?.Invoke()))
            .Id;
    }

    /// <summary>Takes every screen down at once, so that the next run does not open on what this one left.</summary>
    public void HideScreens()
    {
        CurrentScreenType.SetActive(false);
        brindleMathsClosePopup.PopUpPanel.SetActive(false);
    }

    public void ShowMathsClosePopup(
        int totalAttemped,
        int totalQuestion,
        BRindleMathsClosePopupType closePop,
        Action? OnShowPopupCallback,
        Action? OnClickYes,
        Action? OnClickNo
    ) =>
        brindleMathsClosePopup.ShowMathsClosePopup(
            totalAttemped,
            totalQuestion,
            closePop,
            OnShowPopupCallback,
            OnClickYes,
            OnClickNo
        );

    /// <summary>Runs the action only if the object is still in play.</summary>
    public void checkObjectDisabled(Node ob, Action<bool> action)
    {
        EngineLog.Error($"ob.activeInHierarchy: {ob.IsActive}");
        if (ob.IsActive)
        {
            action(true);
        }
    }

    public void OnCloseButtonClick() => close_Bt?.Invoke();

    public void OnPreSchool123ButtonClick() { }

    public void OnPreSchoolABCButtonClick() { }

    /// <summary>Off and on again, or an earlier showing's timer would hide this one before its six seconds are up.</summary>
    private void ShowAfresh(Node screen)
    {
        CurrentScreenType.SetActive(false);
        screen.SetActive(true);
        CurrentScreenType.SetActive(true);
    }

    private void EndIntro(Action? end)
    {
        EngineLog.Error("PlayIntroScreen 6 sec completed");
        checkObjectDisabled(
            brindleIntroScript.Node,
            _ =>
            {
                EngineLog.Error("PlayIntroScreen checkObjectDisabled");
                EngineLog.Error("PlayIntroScreen Action Invoke");
                end?.Invoke();
            }
        );
    }
}

/// <summary>The way the screen is held.</summary>
public enum SCREENTYPE
{
    LANDSCAPE,
    PORTRAIT,
}

/// <summary>The screen after the last question, on which the duck dances.</summary>
public sealed class BrindleOutroScript : Component
{
    public UiLabel OutroHeaderText = null!;
    public StateAnimator mascotAnimator = null!;
    public string OutroAnimName = "RobotDance_Duck";
    public float mascotVolume = 0.5f;

    public override void OnActivate()
    {
        MascotAnimationHandler.SetMascotName(nameof(MascotAnimationHandler.Mascot.Duck));
        MascotAnimationHandler.ChangeAnimationState(
            (int)MascotAnimationHandler.Mascot.Duck,
            MascotAnimationHandler.MascotAnimation.Robot_Dance,
            mascotAnimator
        );
        MathsTemplateSoundManager.m_instance.PlayOutroScreenSound(mascotVolume);
    }

    public void SetOutro(string outroText) => OutroHeaderText.Text = outroText;
}

/// <summary>Wipes the intro or outro away when its time is up.</summary>
public sealed class BrindleIntroOutroDisabled : Component
{
    private const float WipeSeconds = 1;
    private const float AfterChoiceSeconds = 0.25f;

    /// <summary>With the wipe and the closing, this must outlast <see cref="BrindleIntroOutroManager.ScreenSeconds"/>.</summary>
    public float timeToDisable = 5;
    public Node wipeScreen = null!;

    public override void OnActivate() => StartRoutine(timetoDisable(timeToDisable));

    public override void OnDeactivate() => StopAllRoutines();

    /// <summary>Ends the shop's intro, which has no time limit.</summary>
    public void wipeScreenEnable() => StartRoutine(timetoDisable(AfterChoiceSeconds));

    public void OnClickClose_StopAudioSource() => MathsTemplateSoundManager.m_instance.StopAllSounds();

    private IEnumerator timetoDisable(float t)
    {
        wipeScreen.SetActive(false);
        yield return Wait.Seconds(t);
        wipeScreen.LocalPosition = Vec3.Zero;
        wipeScreen.SetActive(true);
        yield return Wait.Seconds(WipeSeconds);
        Get<BrindleIntroTweener>()!.CloseDisable();
    }
}
