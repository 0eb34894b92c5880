namespace Marrowvale.Learning.Shell;

/// <summary>Makes a button shrink and spring back under a finger, and click only then.</summary>
public sealed class ButtonBounceAnimationScript : Component, IPressListener
{
    private const float PressedSize = 0.8f;
    private const float ShrinkSeconds = 0.1f;
    private const float SpringSeconds = 0.2f;
    private const float RestSeconds = 0.2f;

    public Sprite? Pressed;
    public Sprite? UnPressed;
    public UiButton? button;
    public bool canClick = true;

    private Vec3 initialScale;
    private bool FirstPoiinterDown = true;
    private int? tweenId1;
    private int? tweenId2;
    private int? tweenId3;

    /// <summary>Raised at the press, before the bounce.</summary>
    public Signal OnClickWithoutAnimation { get; } = new();

    // Another finger's press may have brought something over the button since it was pressed.
    private bool IsInReach => UiSystem.ElementAt(Node.UiRect.ScreenArea.Center)?.Node.IsWithin(Node) == true;

    public override void OnFirstFrame()
    {
        button = Get<UiButton>();
        Pressed = button?.PressedSprite;
        UnPressed = button?.Image?.Sprite;
    }

    // The click may hide the button while the finger is still down, and then no release would wake it.
    public override void OnDeactivate()
    {
        if (!canClick)
        {
            TakePressesAgain();
        }
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!canClick || button is not { IsUsable: true })
        {
            return;
        }

        // Otherwise the button would click by itself as well.
        button.Enabled = false;
        canClick = false;
        OnClickWithoutAnimation.Raise();
        OnClickButton();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (button != null && (button.Interactable || !canClick))
        {
            canClick = false;
            ScreenTween.Cancel(tweenId3);
            tweenId3 = ScreenTween.CallLater(this, RestSeconds, TakePressesAgain).Id;
        }
    }

    public void OnClickButton()
    {
        // A button that the press itself has hidden will hear no release.
        canClick = !IsRunning;
        if (Pressed != null)
        {
            button?.Image?.Sprite = Pressed;
        }

        if (button is not { Interactable: false })
        {
            Bounce();
        }
    }

    public void ButtonAction()
    {
        if (Pressed != null)
        {
            button?.Image?.Sprite = UnPressed;
        }

        EngineLog.Error(nameof(ButtonAction));
        if (IsInReach)
        {
            button?.Clicked.Raise();
        }
    }

    private void Bounce()
    {
        if (FirstPoiinterDown)
        {
            initialScale = Node.LocalScale;
            FirstPoiinterDown = false;
        }

        BrindleAudioManager.Instance.OrNull()?.Play("Button_pressed");
        ScreenTween.Cancel(tweenId1);
        ScreenTween.Cancel(tweenId2);
        Node.LocalScale = initialScale;
        tweenId1 = ScreenTween.Scale(Node, initialScale * PressedSize, ShrinkSeconds).Id;
        tweenId2 = ScreenTween
            .Scale(Node, initialScale, SpringSeconds)
            .Eased(Ease.OutBack)
            .Delayed(ShrinkSeconds)
            .Then(ButtonAction)
            .Id;
    }

    private void TakePressesAgain()
    {
        button.OrNull()?.Enabled = true;
        canClick = true;
    }
}
