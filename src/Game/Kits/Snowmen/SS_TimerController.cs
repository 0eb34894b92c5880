/*
 * Unlocks a list of timed parts in list order, counting from a start moment kept in the stored
 * settings. PostLoad reads or creates that moment, ApplyTimers gives each timer its due time, and
 * a routine then ticks the unfinished ones once a second. On a tick an EventTimer redraws its
 * countdown and, once due, unlocks its SnowmanCompositorTemplateEntity. Progress is not saved per
 * timer but worked out again from the start moment on each load.
 */
using System.Globalization;
using Marrowvale.Game.Kits;

namespace Tumbo.Helpers.Timers;

/// <summary>Releases the season's snowman parts one a day, counted from the first visit.</summary>
public class SS_TimerController : InteractableObject
{
    private const int DaysOfHeadStart = 3;

    /// <summary>In the order in which they unlock.</summary>
    public List<EventTimer> timers = [];
    public TimerMode mode = TimerMode.REAL;
    public string testingSaveFile = "Xmas2021_StartTime_Test_4BodiesUnlocked";
    public string realSaveFile = "Xmas_StartTime_Real_4BodiesUnlocked";

    private string currentSaveFile = "";

    public override void PostLoad()
    {
        currentSaveFile = mode == TimerMode.REAL ? realSaveFile : testingSaveFile;
        // A missing or unreadable start counts as a first visit and is saved at once; if it moved
        // with each load, later parts would never come due. In REAL mode the head start makes
        // timers one to three due immediately (start + 3 days is now) and the fourth a day later.
        if (StoredSettings.Game.GetMoment(currentSaveFile) is not { } start)
        {
            start = Clock.UtcNow.AddDays(-DaysOfHeadStart);
            StoredSettings.Game.SetMoment(currentSaveFile, start);
        }
        ApplyTimers(start);
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        StopAllRoutines();
    }

    public void ApplyTimers(DateTime start)
    {
        var due = start;
        foreach (var timer in timers)
        {
            due += mode == TimerMode.REAL ? EventTimer.RealPeriod : EventTimer.TestPeriod;
            timer.SetTimers(due.Year, due.Month, due.Day, due.Hour, due.Minute, due.Second, mode);
        }
        // Without this stop, a second call would leave two loops ticking the same timers.
        StopAllRoutines();
        StartRoutine(TickEverySecond());
    }

    public void Tick()
    {
        foreach (var timer in timers)
        {
            if (!timer.IsComplete())
            {
                timer.Tick();
            }
        }
    }

    private IEnumerator TickEverySecond()
    {
        var second = Wait.Seconds(1);
        while (true)
        {
            yield return second;
            Tick();
        }
    }
}

/// <summary>The lock and the countdown on a part whose day has not come.</summary>
public class EventTimer : Component
{
    public static readonly TimeSpan RealPeriod = TimeSpan.FromDays(1);
    public static readonly TimeSpan TestPeriod = TimeSpan.FromMinutes(10);

    private static readonly Rgba LastMinute = new(1, 0.345098f, 0.141176f, 1);

    public Node _imgLock = null!;
    public Node _objTimerBg = null!;
    public WorldText _txtTimerLHS = null!;
    public WorldText _txtTimerMID = null!;
    public WorldText _txtTimerRHS = null!;

    private DateTime targetTime;
    private TimeSpan diffTime;
    private bool isComplete;
    private TimerMode timerMode = TimerMode.REAL;

    // Looked up when needed: an entry on a tab that was never shown has had no hook run.
    private SnowmanCompositorTemplateEntity sEntity => Get<SnowmanCompositorTemplateEntity>()!;

    private bool IsDue => Clock.UtcNow >= targetTime;

    public bool IsComplete() => isComplete;

    public void SetTimers(int year, int month, int day, int hours, int minutes, int seconds, TimerMode mode)
    {
        timerMode = mode;
        SetTimers(year, month, day, hours, minutes, seconds);
    }

    public void SetTimers(int year, int month, int day, int hours, int minutes, int seconds)
    {
        targetTime = new(year, month, day, hours, minutes, seconds);
        // Unlocks just the entity, quietly, so that parts already due don't sparkle on each load.
        // isComplete stays false until the first Tick, about a second later, which also hides the
        // lock image.
        if (IsDue)
        {
            sEntity.DoLock(false, silent: true);
        }
    }

    public void Tick()
    {
        diffTime = targetTime - Clock.UtcNow;
        FormatTime(diffTime);
        CheckTimers();
    }

    /// <summary>
    /// With 125 minutes left the texts read 02 and 05; with 59 seconds, just 59. Hours leaves out
    /// whole days, but in REAL mode the countdown is hidden while a day or more is left.
    /// </summary>
    public void FormatTime(TimeSpan left)
    {
        _txtTimerMID.Text = left.Seconds % 2 == 0 ? ":" : " ";
        if (left.TotalMinutes >= 1)
        {
            _txtTimerLHS.Text = $"{left.Hours:D2}";
            _txtTimerRHS.Text = $"{left.Minutes:D2}";
            return;
        }

        _txtTimerMID.Colour = _txtTimerRHS.Colour = LastMinute;
        _txtTimerLHS.Text = "";
        _txtTimerRHS.Text = $"{left.Seconds:D2}";
    }

    public void CheckTimers()
    {
        if (timerMode == TimerMode.REAL)
        {
            CheckRealTimers();
        }
        else
        {
            CheckTestTimers();
        }

        if (IsDue)
        {
            Unlock();
        }
    }

    /// <summary>
    /// With due times a day apart, one part counts down at a time: at 20 hours left it shows, while
    /// the next, at 44, stays hidden.
    /// </summary>
    public void CheckRealTimers() => ShowCountdown(diffTime < RealPeriod);

    public void CheckTestTimers() => ShowCountdown(diffTime < TestPeriod);

    private void Unlock()
    {
        isComplete = true;
        _imgLock.SetActive(false);
        // Has to come after the period checks, because a due timer's diffTime is below the period
        // too and they have just switched the countdown on.
        ShowCountdown(false);
        if (sEntity.IsLocked())
        {
            sEntity.DoLock(false, silent: false);
        }
    }

    private void ShowCountdown(bool shown)
    {
        _objTimerBg.SetActive(shown);
        _txtTimerRHS.Node.Parent!.SetActive(shown);
    }
}

/// <summary>Whether parts unlock ten minutes or a day apart.</summary>
public enum TimerMode
{
    TEST = 0,
    REAL = 1,
}

/// <summary>Moments kept in the stored settings, as the decimal text of their packed form.</summary>
public static class StoredMoments
{
    public static void SetMoment(this SettingsStore store, string key, DateTime moment) =>
        store.SetText(key, moment.ToBinary().ToString(CultureInfo.InvariantCulture));

    /// <summary>Null if it is missing or damaged.</summary>
    public static DateTime? GetMoment(this SettingsStore store, string key)
    {
        if (!long.TryParse(store.GetText(key), CultureInfo.InvariantCulture, out var packed))
        {
            return null;
        }

        // Text can parse as a number and still be no valid packed date, in which case FromBinary
        // throws.
        try
        {
            return DateTime.FromBinary(packed);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
