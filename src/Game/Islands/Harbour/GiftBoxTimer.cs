/*
 * Measures a wait between two clock moments that are kept in the settings store. InitTimer
 * computes and stores them, OnCreate reads them back, and OnTearDown stores them again, so the
 * wait is compared with the clock and not counted in frames. While _isSet is true, OnFrame reports
 * either completion or a tick about once a second to one listener for each event.
 */
using Tumbo.Helpers.Timers;

namespace Marrowvale.Game.Islands.Harbour;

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
    /// <summary>
    /// Seconds gathered since the last tick; it grows only while a tick listener is registered.
    /// </summary>
    private float elapsedTime;
    private Action? onComplete;
    private Action? onTick;

    private static SettingsStore Store => StoredSettings.Game;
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
            onComplete?.Invoke();
            // Leaves before the tick and the remainder, so _diffTime stops changing once the
            // target is reached.
            return;
        }

        if (onTick is not null && IsTickUpdated())
        {
            Log.Info("OnTick");
            onTick();
        }
        _diffTime = _targetTime - Clock.Now;
    }

    public override void OnTearDown()
    {
        // Drops the callbacks, so that the timer no longer holds on to the objects behind them.
        RemoveEventListeners();
        StoreTimes();
    }

    public void InitTimer()
    {
        var now = DateTime.SpecifyKind(Clock.Now, DateTimeKind.Local);
        _startTime = now.AddMinutes(_startMinuteOffset);
        _targetTime = now.AddMinutes(_targetMinuteOffset);
        StoreTimes();
        Store.SetInt(_keySet, 1);
    }

    public void ResetTimer() => Array.ForEach([_keyStart, _keyTarget, _keySet], Store.Delete);

    public void LoadTimer()
    {
        // A missing entry leaves the field as it is, so loading can be repeated without losing
        // times already set.
        _startTime = Store.GetMoment(_keyStart) ?? _startTime;
        _targetTime = Store.GetMoment(_keyTarget) ?? _targetTime;
    }

    /// <summary>
    /// The start moment itself still counts as too early, while the target moment already counts as
    /// complete.
    /// </summary>
    public bool IsTooEarly() => Clock.Now <= _startTime;

    public bool IsComplete() => Clock.Now >= _targetTime;

    /// <summary>
    /// Whole hours are left out: 125 minutes shows as 05:00.
    /// </summary>
    public string GetTimeInSecondScope() => $"{_diffTime.Minutes:D2}:{_diffTime.Seconds:D2}";

    public string GetTime() => $"{_diffTime.Hours:D2}:{GetTimeInSecondScope()}";

    public void AddEventListener(GiftTimerEvent eventType, Action callback)
    {
        if (eventType == GiftTimerEvent.ON_TICK)
        {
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
        // Carries over what is left beyond a whole second, so 1.2 becomes about 0.2.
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
