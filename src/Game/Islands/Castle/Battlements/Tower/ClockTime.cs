/*
 * Reads the real time once in 30 physics steps and sets the hands when the minute has changed. A
 * change to minute 0 also calls HourDong on the clock. RotateArrows whirls the hands and holds the
 * readings back for five seconds, so that none disturbs the tweens.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The wall clock's hands, which show the real time of day and whirl round at every strike.</summary>
public class ClockTime : InteractableObject
{
    private const int StepsBetweenReadings = 30;
    private const float SecondsBusy = 5;
    private const float HourWhirl = 1440;
    private const float HourWhirlSeconds = 1.6f;
    private const float MinuteWhirl = -1080;
    private const float MinuteWhirlSeconds = 1.7f;

    public Node m_Hours = null!;
    public Node m_Minutes = null!;
    public ClockClick m_Clock = null!;

    private int m_PrevMinutes;
    private float m_RotationBusyTime;

    public override void PostLoad()
    {
        m_PrevMinutes = 0;
        m_RotationBusyTime = 0;
    }

    public override void OnPhysicsStep()
    {
        if (m_RotationBusyTime > 0)
        {
            m_RotationBusyTime -= Clock.PhysicsDelta;
        }
        else if (AdvancedTime.Instance.GetFixedFrame() % StepsBetweenReadings == 0)
        {
            Show(Clock.Now);
        }
    }

    public void SetTime(int hours, int minutes)
    {
        // The float division keeps parts of an hour: 15:30 gives 15.5 * -30 = -465 degrees, which
        // looks the same as -105, so hours past 12 need no wrapping.
        m_Hours.LocalAngles = new(0, 0, (minutes / 60f + hours) * -360 / 12);
        m_Minutes.LocalAngles = new(0, 0, minutes * -360f / 60);
    }

    public void RotateArrows()
    {
        m_RotationBusyTime = SecondsBusy;
        var now = Clock.Now;
        // The hands are set first because Whirl adds whole turns to their angles, 4 for the hours
        // and -3 for the minutes, and so ends on the time set here.
        SetTime(now.Hour, now.Minute);
        Whirl(m_Hours, HourWhirl, HourWhirlSeconds);
        Whirl(m_Minutes, MinuteWhirl, MinuteWhirlSeconds);
    }

    private static void Whirl(Node hand, float degrees, float seconds) =>
        TweenRotationLinear.Begin(hand, seconds, hand.LocalAngles + new Vec3(0, 0, degrees));

    private void Show(DateTime now)
    {
        var minuteOfDay = now.Hour * 60 + now.Minute;
        if (minuteOfDay == m_PrevMinutes)
        {
            return;
        }
        m_PrevMinutes = minuteOfDay;
        SetTime(now.Hour, now.Minute);
        if (now.Minute == 0)
        {
            m_Clock.HourDong();
        }
    }
}
