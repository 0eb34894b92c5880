/*
 * Switches a week's bar on and gives it a caption and height from one percentage, so a hidden bar
 * appears once it has a figure.
 */
namespace Marrowvale.Learning.Hub;

/// <summary>One week's bar on the statistics panel.</summary>
public sealed class BrindleWeekStatsDisplay : Component
{
    public UiImage _bar = null!;
    public UiLabel _percent = null!;

    public void DisplayWeeklyStats(float percent)
    {
        _bar.Node.SetActive(true);
        _percent.Text = PercentBar.Caption(percent);
        PercentBar.Raise(_bar, percent);
    }

    public void DisplayWeeklyStats(int percent) => DisplayWeeklyStats((float)percent);
}
