/*
 * Shows a gift box or its countdown, driven by a timer on the same node. The timer loads its times
 * from the settings store in OnCreate, and the controller reads them on its first frame, then
 * registers for ticks and completion if the wait is not over. From then on the timer's OnFrame
 * calls back into the controller, which switches the nodes. The timer reports nothing unless
 * _isSet is true.
 */
using Tumbo.Helpers.Timers;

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
    /// <summary>
    /// True once a check has found the start time passed; OnTick shows the countdown only after
    /// that.
    /// </summary>
    private bool isLaunched;

    public override void OnCreate() => _timer = Get<GiftBoxTimer>()!;

    public override void OnFirstFrame() => FollowTimer();

    /// <summary>Shows the state of the timer as it is now, and listens to it if it is still running.</summary>
    public void FollowTimer()
    {
        CheckTooEarly(_timer.IsTooEarly());
        if (_timer.IsComplete())
        {
            // A wait that is already over needs no listeners, so the gift is shown at once.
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

    /// <summary>
    /// Records whether the start has passed and, if not, hides gift, effects and countdown alike.
    /// It shows nothing itself when the start has passed.
    /// </summary>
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
        // The first tick after the start time only sets isLaunched in the other branch; the
        // countdown is switched on by the tick after it, about a second later.
        if (isLaunched && !_timer.IsTooEarly())
        {
            ToggleEffects(false);
            ToggleTimer(true);
        }
        else
        {
            CheckTooEarly(_timer.IsTooEarly());
        }

        // OnFrame tests for completion before it ticks, so this matters only if the target is
        // reached between the two tests.
        if (_timer.IsComplete())
        {
            Log.Info("Complete");
            ShowGift(true);
        }
        _txtTimer.Text = _timer.GetTimeInSecondScope();
    }

    /// <summary>
    /// Gift and effects are the opposite of countdown and glow, so one call swaps the two groups.
    /// </summary>
    private void ShowGift(bool shown)
    {
        ToggleEffects(shown);
        ToggleTimer(!shown);
        _giftBox.SetActive(shown);
    }
}

/// <summary>The wait for a gift, by the device's clock, which goes on while the game is closed.</summary>
public class GiftBoxTimer : Component
{
    public int _timerId;
    public int _startMinuteOffset;
    public int _targetMinuteOffset;
    public bool _isSet;

    private DateTime _startTime;
    private DateTime _targetTime;
    private TimeSpan _diffTime;
    private float elapsedTime;
    private Action? onComplete;
    private Action? onTick;

    private static SettingsStore Store => StoredSettings.Game;
    /// <summary>
    /// The id is part of each key, for example 3_HStartTime for id 3, so timers need different ids
    /// to keep separate times.
    /// </summary>
    private string _keyStart => $"{_timerId}_HStartTime";
    private string _keyTarget => $"{_timerId}_HTargetTime";
    private string _keySet => $"{_timerId}_HTimerSet";

    public override void OnCreate() => LoadTimer();

    public override void OnFrame()
    {
        if (!_isSet)
        {
            return;
        }

        if (IsComplete())
        {
            Log.Info("Complete");
            // Comes every frame while the timer is set and complete, so the callback must bear
            // being repeated.
            onComplete?.Invoke();
            return;
        }

        if (onTick is not null && IsTickUpdated())
        {
            Log.Info("OnTick");
            onTick();
        }
        // Worked out after the tick, so the text that a tick writes uses the remainder from the
        // frame before.
        _diffTime = _targetTime - Clock.Now;
    }

    public override void OnTearDown()
    {
        RemoveEventListeners();
        StoreTimes();
    }

    public void InitTimer()
    {
        // Marks the reading as local time without shifting it. Both offsets count from this one
        // moment.
        var now = DateTime.SpecifyKind(Clock.Now, DateTimeKind.Local);
        _startTime = now.AddMinutes(_startMinuteOffset);
        _targetTime = now.AddMinutes(_targetMinuteOffset);
        StoreTimes();
        Store.SetInt(_keySet, 1);
    }

    public void ResetTimer() => Array.ForEach([_keyStart, _keyTarget, _keySet], Store.Delete);

    public void LoadTimer()
    {
        // Without a stored moment the field keeps its value. In a new timer that is the earliest
        // DateTime, which counts as complete and not as too early.
        _startTime = Store.GetMoment(_keyStart) ?? _startTime;
        _targetTime = Store.GetMoment(_keyTarget) ?? _targetTime;
    }

    public bool IsTooEarly() => Clock.Now <= _startTime;

    public bool IsComplete() => Clock.Now >= _targetTime;

    /// <summary>
    /// Uses only the minutes and seconds parts: 1 hour, 5 minutes and 9 seconds gives 05:09.
    /// GetTime puts the hours in front.
    /// </summary>
    public string GetTimeInSecondScope() => $"{_diffTime.Minutes:D2}:{_diffTime.Seconds:D2}";

    public string GetTime() => $"{_diffTime.Hours:D2}:{GetTimeInSecondScope()}";

    public void AddEventListener(GiftTimerEvent eventType, Action callback)
    {
        if (eventType == GiftTimerEvent.ON_TICK)
        {
            // Each event has a single slot, so a new callback replaces the one before.
            onTick = callback;
        }
        else if (eventType == GiftTimerEvent.ON_COMPLETE)
        {
            onComplete = callback;
        }
    }

    public void RemoveEventListeners() => onComplete = onTick = null;

    public bool IsTickUpdated()
    {
        elapsedTime += Clock.Delta;
        var ticked = elapsedTime >= 1;
        // Keeps the fraction so that ticks do not drift: 0.98 + 0.05 ticks and leaves 0.03. A
        // frame of 2.5 seconds gives one tick, not two.
        elapsedTime %= 1;
        return ticked;
    }

    public void ShowDebugInfo()
    {
        Log.Info("##########################");
        Log.Info($"current time: {Clock.Now}");
        Log.Info($"_startTime: {_startTime}");
        Log.Info($"_targetTime: {_targetTime}");
        Log.Info($"_isComplete: {IsComplete()}");
        Log.Info($"_isTooEarly: {IsTooEarly()}");
        Log.Info($"_diffTime: {_diffTime}");
        Log.Info("###########################");
    }

    private void StoreTimes()
    {
        Store.SetMoment(_keyStart, _startTime);
        Store.SetMoment(_keyTarget, _targetTime);
    }
}

/// <summary>What a gift's timer can report.</summary>
public enum GiftTimerEvent
{
    ON_COMPLETE = 0,
    ON_TICK = 1,
}
