namespace Tumbo.Helpers.Timers;

/// <summary>Whether parts unlock ten minutes or a day apart.</summary>
public enum TimerMode
{
    TEST = 0,
    REAL = 1,
}
