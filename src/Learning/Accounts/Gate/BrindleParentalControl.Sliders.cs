/*
 * Holds the outcome of the slider gate: the drag state, and the two routines that end an attempt.
 * WrongAnswer and Confirmed each play a sound, wait, report, restore the layer, run the saved
 * action for their case and finally reset the sliders for another try.
 */
namespace Marrowvale.Learning.Accounts;

// The older gate, with one real slider and one decoy. The gate with the trees uses none of this.
public sealed partial class BrindleParentalControl
{
    public UiSlider? _parentalSlider;
    public UiSlider? _parentalSliderFake;
    public float _dragTime;
    public bool _stopDrag;
    public bool _confirmed;
    public int parentalAttempt;
    public int parentalAttemptFake;
    public Node? parent;

    /// <summary>
    /// The time follows the clock until _stopDrag is set and then stays frozen until ResetSliders
    /// clears the flag.
    /// </summary>
    public void Dragging(bool realSlider) => _dragTime = _stopDrag ? _dragTime : Clock.Time;

    public void SliderValueChanged() { }

    public void FakeSliderValueChanged() { }

    public IEnumerator WrongAnswer()
    {
        BrindleAudioManager.Instance.Play("answer_wrong");
        yield return Wait.Seconds(1);
        Controller.previousScreen = BrindleScreenNames.ParentalControlScreen;
        Report(EventName.ParentalControl_cancel);
        // The layer is restored before the action runs, as in Confirmed, so the action finds the
        // screen already put back.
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
        // OfType drops a slider that is null, so either may be absent. The attempt counts are left
        // unchanged.
        foreach (var slider in new[] { _parentalSlider, _parentalSliderFake }.OfType<UiSlider>())
        {
            slider.Value = 0;
            slider.Interactable = true;
        }
        _confirmed = _stopDrag = false;
    }
}
