/*
 * Holds an end date as separate whole numbers beside a completion flag, which Complete sets
 * without looking at the date; no ranges are checked here.
 */
namespace Tumbo.Helpers.Timers.Data;

/// <summary>The date on which a timer ends.</summary>
public class EventTimerDate
{
    public int year;
    public int month;
    public int day;
    public int hours;
    public int minutes;
    public int seconds;
    public bool isComplete;

    public int Year => year;
    public int Month => month;
    public int Day => day;
    public int Hours => hours;
    public int Minutes => minutes;
    public int Seconds => seconds;
    public bool IsComplete => isComplete;

    public void Complete() => isComplete = true;
}
