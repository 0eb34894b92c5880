namespace Marrowvale.Game.Islands.Harbour;

/// <summary>Shows a countdown until a gift is due, and then the gift.</summary>
public class GiftBoxStateController : Component
{
    public Node _systemGo = null!;
    public Node _particlesGo = null!;
    public Node _lightsGo = null!;
    public Node _glowGo = null!;
    public Node _timerGo = null!;
    public WorldText _txtTimer = null!;
    public Node _giftBox = null!;

    private GiftBoxTimer _timer = null!;
    private bool isLaunched;

    public override void OnCreate() => _timer = Get<GiftBoxTimer>()!;

    public override void OnFirstFrame() => FollowTimer();

    /// <summary>Shows the state of the timer as it is now, and listens to it if it is still running.</summary>
    public void FollowTimer()
    {
        CheckTooEarly(_timer.IsTooEarly());
        if (_timer.IsComplete())
        {
            ShowGift(true);
            return;
        }

        _timer.AddEventListener(GiftTimerEvent.ON_COMPLETE, OnComplete);
        _timer.AddEventListener(GiftTimerEvent.ON_TICK, OnTick);
        ShowGift(false);
    }

    public void ToggleEffects(bool on)
    {
        _systemGo.SetActive(on);
        _particlesGo.SetActive(on);
        _lightsGo.SetActive(on);
    }

    public void ToggleTimer(bool on)
    {
        _timerGo.SetActive(on);
        _glowGo.SetActive(on);
    }

    public void CheckTooEarly(bool tooEarly)
    {
        isLaunched = !tooEarly;
        if (tooEarly)
        {
            ToggleEffects(false);
            ToggleTimer(false);
            _giftBox.SetActive(false);
        }
    }

    private void OnComplete()
    {
        Log.Info("OnComplete");
        ShowGift(true);
    }

    private void OnTick()
    {
        Log.Info("onTick");
        if (isLaunched && !_timer.IsTooEarly())
        {
            ToggleEffects(false);
            ToggleTimer(true);
        }
        else
        {
            CheckTooEarly(_timer.IsTooEarly());
        }

        if (_timer.IsComplete())
        {
            Log.Info("Complete");
            ShowGift(true);
        }
        _txtTimer.Text = _timer.GetTimeInSecondScope();
    }

    private void ShowGift(bool shown)
    {
        ToggleEffects(shown);
        ToggleTimer(!shown);
        _giftBox.SetActive(shown);
    }
}
