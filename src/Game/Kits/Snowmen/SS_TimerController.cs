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
