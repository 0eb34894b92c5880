using Marrowvale.Game.Kits;

namespace Tumbo.Helpers.Timers;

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

    public void CheckRealTimers() => ShowCountdown(diffTime < RealPeriod);

    public void CheckTestTimers() => ShowCountdown(diffTime < TestPeriod);

    private void Unlock()
    {
        isComplete = true;
        _imgLock.SetActive(false);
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
