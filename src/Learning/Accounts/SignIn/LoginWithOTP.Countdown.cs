/*
 * Counts down the seconds until another code may be requested, and shows them as minutes and
 * seconds. TimerRoutine lowers remainingSeconds each frame, while OnPause takes off the time spent
 * away in one step. Both work on the same field, so a long absence simply ends the loop at its
 * next check. At zero OnTimerCompleted brings the resend button back, and StopTimerRoutine clears
 * up.
 */
using static System.FormattableString;

namespace Marrowvale.Learning.Accounts;

// The wait before another code may be asked for. It runs on while the grown-up is away to look the code up.
public sealed partial class LoginWithOTP
{
    private const float UsualWaitSeconds = 15;

    private Routine? timerRoutine;
    private float remainingSeconds = UsualWaitSeconds;
    private double secondsMinimize;
    private DateTime? lastMinimize;

    public override void OnPause(bool paused)
    {
        if (paused)
        {
            lastMinimize = Clock.Now;
            EngineLog.Info(Invariant($"Away at {lastMinimize} with {remainingSeconds} s left"));
        }
        else if (lastMinimize is { } since)
        {
            secondsMinimize = (Clock.Now - since).TotalSeconds;
            // With 15 s left, 6 s away leaves 9; 20 s away leaves -5, which the loop treats as
            // finished.
            remainingSeconds -= (float)secondsMinimize;
            lastMinimize = null;
            EngineLog.Info(Invariant($"Back at {Clock.Now} after {secondsMinimize} s, with {remainingSeconds} s left"));
        }
    }

    public void StopTimerRoutine()
    {
        remainingSeconds = 0;
        if (timerRoutine != null)
        {
            StopRoutine(timerRoutine);
            timerRoutine = null;
            timerText.Text = "";
        }
    }

    private IEnumerator TimerRoutine(float seconds, Action onCompleted)
    {
        remainingSeconds = seconds;
        var lead = Facade.LocalizeText(BrindleDynamicJsonKeys.Onboarding_Purchase_Resend);
        while (remainingSeconds > 0)
        {
            remainingSeconds -= Clock.Delta;
            // The cast drops the fraction: 75.4 becomes 75, shown as 01:15. A last step slightly
            // below zero still shows 00:00.
            var (minutes, rest) = Math.DivRem((int)remainingSeconds, 60);
            timerText.Text = Invariant($"{lead} : <b>{minutes:00}:{rest:00}</b>");
            yield return Wait.Frame;
        }
        onCompleted();
        StopTimerRoutine();
    }

    private void OnTimerCompleted()
    {
        timerText.Text = "";
        ResendBtnInteracable(true);
    }
}
