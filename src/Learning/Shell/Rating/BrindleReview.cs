/*
 * Checks, whenever the game resumes from a pause, the stored last play time and play count, and
 * switches on the ReviewPanel node when both pass.
 */
using System.Globalization;

namespace Marrowvale.Learning.Shell;

/// <summary>An older panel that asks a frequent player's family for a review after a week away.</summary>
public sealed class BrindleReview : Component
{
    private const int MostPlaysUnasked = 14;
    private const int DaysAway = 7;

    private Node _reviewPanel = null!;

    public override void OnFirstFrame() => _reviewPanel = Node["ReviewPanel"];

    public override void OnPause(bool paused)
    {
        if (!paused)
        {
            CheckShowCondition();
        }
    }

    public void CheckShowCondition()
    {
        // File times count steps of 100 nanoseconds, so the week below is in the same unit as the
        // stored time.
        var today = Clock.Now.Date.ToFileTime();
        var week = Clock.Now.Date.AddDays(DaysAway).ToFileTime() - today;
        var lastPlay = long.TryParse(
            BrindlePlayerPrefs.GetStringPrefs("BrindleLastPlayLong"),
            CultureInfo.InvariantCulture,
            out var stored
        )
            ? stored
            : long.MaxValue;
        // Both limits are strict: the fifteenth play is the first that counts. A missing or
        // unreadable time became long.MaxValue, which makes the difference negative and keeps the
        // panel hidden.
        if (week < today - lastPlay && BrindlePlayerPrefs.GetIntPrefs("BrindleTimesPlayed") > MostPlaysUnasked)
        {
            _reviewPanel.SetActive(true);
        }
    }

    public void GoToReview() => OutsideLinks.OpenPage(Launch.ServicesRoot + "/pages/games");

    public void CloseReviewPanel() => _reviewPanel.SetActive(false);
}
