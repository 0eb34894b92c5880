/*
 * Leads from the game back to the home screen. DisplayNumbernookScreen does it at once behind the
 * overlay, while WaitForPlayerInfoSync first waits for a running sync; both end in
 * DisplayNumbernookScreenPanel.
 */
using Marrowvale.Learning.Questions;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>The button of the game's menu that leads back to the learning home screen.</summary>
public sealed class ShowNumbernookScript : Component
{
    public void DisplayNumbernookScreen()
    {
        Overlay.ToggleWorkingScreen(true);
        DisplayNumbernookScreenPanel();
        HomeGameScreen.instance.OrNull()?.HandleRayCast(false);
    }

    /// <summary>
    /// Works without a home screen, whose steps are then skipped. ReportFrom sets previousScreen to
    /// the game, so both events go out under that value before it becomes the home screen.
    /// ExitMathstemplate runs only if the current questions object is a MathsTemplateMasterClass.
    /// </summary>
    public void DisplayNumbernookScreenPanel()
    {
        var home = BrindleHomeGameScreen.Instance.OrNull();
        home?.ShowPanel();
        ReportFrom(BrindleScreenNames.In_GameScreen, EventName.GameMenuParentBtnClk);
        Report(EventName.HomeScreen_Reached);
        Controller.previousScreen = BrindleScreenNames.HomeScreen;
        home?.kidScroll = 0;
        (BrindleQuestionsBase.Instance.OrNull() as MathsTemplateMasterClass)?.ExitMathstemplate();
    }

    public IEnumerator WaitForPlayerInfoSync()
    {
        // If no sync is running, the panel is shown without waiting a frame.
        while (Controller.isSyncing)
        {
            yield return Wait.Frame;
        }

        DisplayNumbernookScreenPanel();
    }
}
