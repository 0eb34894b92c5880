namespace Marrowvale.Learning.Accounts;

/// <summary>Puts the grown-ups gate before anything that is not meant for children.</summary>
public sealed class BrindleParentalControl : AccountComponent
{
    public static BrindleParentalControl INSTANCE = null!;

    public Template parentPanelGO = null!;
    public UiSlider? _parentalSlider;
    public UiSlider? _parentalSliderFake;
    public float _dragTime;
    public bool _stopDrag;
    public bool _confirmed;
    public int parentalAttempt;
    public int parentalAttemptFake;
    public Node? parent;

    private Node? instantiateLock;
    private BrindleParentalLock? parentalLock;
    private Action? _savedAction;
    private Action? _savedFailAction;
    private bool _inBrindleUI = true;

    public bool IsOpen => instantiateLock != null;

    public override void OnCreate()
    {
        if (INSTANCE == null)
        {
            INSTANCE = this;
        }
        else
        {
            EngineLog.Warning("BrindleParentalControl already exists!");
        }
    }

    /// <summary>Opens the gate, unless it is open already or there is no connection.</summary>
    /// <param name="onSuccess">Runs when the gate has been passed.</param>
    /// <param name="onFail">Runs whenever the gate has closed: after a pass too, and twice after its close button.</param>
    /// <param name="inBrindleUI">Whether the learning layer stays on afterwards.</param>
    public void ShowParentalControl(Action? onSuccess, Action? onFail, bool inBrindleUI)
    {
        if (!IsOpen)
        {
            WhenOnline(() => Open(onSuccess, onFail, inBrindleUI));
        }
    }

    public void BackClicked()
    {
        RestoreLayer();
        Guard.Run(_savedFailAction);
        instantiateLock?.Destroy();
    }

    private void Open(Action? onSuccess, Action? onFail, bool inBrindleUI)
    {
        Report(EventName.ParentalControl_reached);
        BrindleAudioManager.IN_UI = true;
        BrindleUI.Instance.Toggle(true);
        _inBrindleUI = inBrindleUI;

        instantiateLock = parentPanelGO.Spawn();
        instantiateLock.SetActive(true);
        parentalLock = instantiateLock.GetBelow<BrindleParentalLock>(includeInactive: true)!;
        parentalLock.SetSliderValue(Family.FirstTreeLength(), Family.SecondTreeLength(), Family.ParentalLockText());

        _savedAction = onSuccess;
        _savedFailAction = onFail;
        parentalLock.isAuthorizedNotBool.Add(() => onSuccess?.Invoke());
        parentalLock.isFailedNotBool.Add(() => onFail?.Invoke());
        parentalLock.isFailedNotBool.Add(BackClicked);
        parentalLock.isAuthorizedNotBool.Add(BackClicked);
    }

    private void RestoreLayer()
    {
        if (!_inBrindleUI)
        {
            BrindleAudioManager.IN_UI = false;
            BrindleUI.Instance.Toggle(false);
        }
    }

    // The older gate, with one real slider and one decoy. The gate with the trees uses none of this.

    public void Dragging(bool realSlider) => _dragTime = _stopDrag ? _dragTime : Clock.Time;

    public void SliderValueChanged() { }

    public void FakeSliderValueChanged() { }

    public IEnumerator WrongAnswer()
    {
        BrindleAudioManager.Instance.Play("answer_wrong");
        yield return Wait.Seconds(1);
        Controller.previousScreen = BrindleScreenNames.ParentalControlScreen;
        Report(EventName.ParentalControl_cancel);
        RestoreLayer();
        _savedFailAction?.Invoke();
        ResetSliders();
    }

    public IEnumerator Confirmed()
    {
        BrindleAudioManager.Instance.Play("coin_collect");
        yield return Wait.Seconds(1);
        Report(EventName.ParentalControl_success);
        RestoreLayer();
        yield return Wait.Seconds(0.1f);
        _savedAction?.Invoke();
        ResetSliders();
    }

    private void ResetSliders()
    {
        foreach (var slider in new[] { _parentalSlider, _parentalSliderFake }.OfType<UiSlider>())
        {
            slider.Value = 0;
            slider.Interactable = true;
        }
        _confirmed = _stopDrag = false;
    }
}
