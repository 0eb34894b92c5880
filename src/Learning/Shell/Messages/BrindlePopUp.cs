/*
 * Shows one shared message box and runs the action of the button that is pressed. The ShowPopUp
 * forms differ in how many buttons they take and in whether ShowKeys localises the texts first;
 * they meet in Show, which fills the labels and rewires the buttons. A press goes to Press, which
 * runs the action and then closes the box unless the action called StayOpen. There is no queue, so
 * a new pop-up replaces the texts and buttons of the one before.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>The learning layer's message box: a header, a text and up to three buttons, each of which closes it.</summary>
public sealed class BrindlePopUp : Component
{
    public static BrindlePopUp instance = null!;

    public Node parentGO = null!;
    public Node voiceOverGO = null!;
    public LocaliseText headerKeyText = null!;
    public LocaliseHyperText contentKeyText = null!;
    public LocaliseText buttonOneText = null!;
    public LocaliseText buttonTwoText = null!;
    public LocaliseText buttonThreeText = null!;
    public UiButton buttonOne = null!;
    public UiButton buttonTwo = null!;
    public UiButton buttonThree = null!;
    public UiStack bottomLayout = null!;

    /// <summary>
    /// The first button's width before Show changes it, given back to the buttons when fewer than
    /// three choices are shown.
    /// </summary>
    private float _ownButtonWidth;
    private bool _staysOpen;

    public override void OnCreate()
    {
        instance = instance.OrNull() ?? this;
        _ownButtonWidth = buttonOne.Node.UiRect.Width;
    }

    public override void OnFirstFrame() => Close();

    public void ShowPopUp(
        string headerKey,
        string contentKey,
        string btnName1KeyKey,
        Action? btn1Even,
        string btnName2Key,
        Action? btn2Event,
        string btnName3Key,
        Action? btn3Event
    ) =>
        ShowKeys(headerKey, contentKey, (btnName1KeyKey, btn1Even), (btnName2Key, btn2Event), (btnName3Key, btn3Event));

    public void ShowPopUp(
        string headerKey,
        string contentKey,
        string btnName1Key,
        Action? btn1Event,
        string btnName2Key,
        Action? btn2Event
    )
    {
        ShowKeys(headerKey, contentKey, (btnName1Key, btn1Event), (btnName2Key, btn2Event));
        EngineLog.Info(buttonOne.Name);
        EngineLog.Info(buttonTwo.Name);
    }

    /// <summary>This form also takes the wait overlay down.</summary>
    public void ShowPopUp(string headerKey, string contentKey, string btnName1Key, Action? btn1Event)
    {
        // Release also unfreezes the overlay, so one that was put up with Hold goes down too.
        Overlay.Release();
        ShowKeys(headerKey, contentKey, (btnName1Key, btn1Event));
    }

    /// <summary>This form takes texts rather than keys.</summary>
    public void ShowPopUp(
        string headerKey,
        string contentKey,
        string btnName1Key,
        Action? btn1Event,
        bool nolocaliseText
    ) => Show(headerKey, contentKey, [(btnName1Key, btn1Event)]);

    public void HandlePopUp(bool active)
    {
        parentGO.SetActive(active);
        if (!active)
        {
            // Closing turns the voice-over button off and Show does not turn it on, so a caller
            // that wants it must ask for it with each pop-up.
            HandleVoiceOverBtn(false);
        }
    }

    public void Close() => HandlePopUp(false);

    /// <summary>Called from a button's action, keeps that press from closing the pop-up.</summary>
    public void StayOpen() => _staysOpen = true;

    public void HandleVoiceOverBtn(bool active) => voiceOverGO.SetActive(active);

    public void PlayVoiceOver()
    {
        AnalyticsHandler.instance.LogBrindleEvent(EventName.PopUp_Sound_Btn_Clicked);
        BrindleAudioManager.Instance.PlayVoiceOverSound();
    }

    private void ShowKeys(string header, string content, params (string Key, Action? Action)[] choices) =>
        Show(
            LocalisationHandler.Localise(header),
            LocalisationHandler.Localise(content),
            [.. choices.Select(choice => (LocalisationHandler.Localise(choice.Key), choice.Action))]
        );

    private void Show(string header, string content, (string Caption, Action? Action)[] choices)
    {
        parentGO.SetActive(true);
        // The labels are LocaliseText, so their setter runs Localise on these texts even when the
        // caller's form skipped ShowKeys.
        headerKeyText.Text = header;
        contentKeyText.Text = content;

        (UiButton Button, LocaliseText Caption)[] slots =
        [
            (buttonOne, buttonOneText),
            (buttonTwo, buttonTwoText),
            (buttonThree, buttonThreeText),
        ];
        // The width left after the gaps, split evenly: 620 with a spacing of 10 gives (620 - 20) /
        // 3 = 200. It is used only when all three buttons are shown.
        var sharedWidth = (bottomLayout.Node.UiRect.Width - bottomLayout.Spacing * (slots.Length - 1)) / slots.Length;
        foreach (var (index, (button, caption)) in slots.Index())
        {
            button.Node.SetActive(index < choices.Length);
            button.Node.UiRect.Width = choices.Length == slots.Length ? sharedWidth : _ownButtonWidth;
            // The handlers of the previous pop-up would otherwise run along with the new one.
            button.Clicked.RemoveAll();
            if (index < choices.Length)
            {
                caption.Text = choices[index].Caption;
                button.Clicked.Add(() => Press(choices[index].Action));
            }
        }
    }

    private void Press(Action? action)
    {
        // Cleared before the action, since the action is what may set it; a StayOpen from before
        // the press is lost here. An action that opens another pop-up in this box must call
        // StayOpen, or the Close below hides the new one.
        _staysOpen = false;
        Guard.Run(action);
        if (!_staysOpen)
        {
            Close();
        }
    }
}
