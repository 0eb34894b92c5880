/*
 * Ends a tracing break and refreshes the stored progress. A message from the page comes in through
 * DoBridgeAction, which reads whether a question was attempted, while the bridge calls Leave
 * directly when it gives a break up. Leave settles the reward and the screen, hides the page, and
 * then fetches progress through TracingProgress, which the bridge also uses for its reloads.
 */
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Hub.WebPageAction;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>Ends a tracing break, with the reward that the game waits for if the child has traced something.</summary>
public sealed class ExitFromWebView : IBrindleEngineJS
{
    public const string Reward = "compulsory";

    public void DoBridgeAction(Dictionary<string, string> arguments)
    {
        // The loop may have been stopped while the page was up, and the game has to run again to
        // take over.
        Controller.EnablePlayerLoop();
        // The flag must read as true or false in any case: "True" passes, while "1" or a missing
        // value leaves the page open.
        if (
            Required(arguments, EventNameKey) is not { } name
            || !bool.TryParse(Required(arguments, BrindleEventParameters.question_attempted), out var attempted)
        )
        {
            EngineLog.Warning("The page's wish to leave was not understood.");
            return;
        }

        AnalyticsHandler.instance.LogBrindleEvent(name);
        Leave(attempted);
    }

    internal static void Leave(bool attempted)
    {
        // An attempt counts first, so a child who came from the home screen and traced something
        // still gets the reward.
        if (attempted)
        {
            Report(EventName.InGameScreen_Reached);
            BrindleUI.Instance.Toggle(false);
            BrindleRewardSystem.INSTANCE.GiveReward(Reward, 1);
        }
        else if (CameFromHomeScreen)
        {
            Report(EventName.HomeScreen_Reached);
            BrindleUI.Instance.Toggle(true);
            HomeGameScreen.instance.HandleRayCast(false);
        }
        else
        {
            BrindleUI.Instance.Toggle(false);
        }

        // Also reached after AbandonBreak has removed the page; hiding then changes no page.
        BrindleEngineJSBridge.instance.HideWebView();
        EndMoment(Moments.Compulsory_Question);
        HomeGameScreen.instance.ResumeMascot();
        FetchUpdateTracingData();
    }

    // So that the next break starts from what was traced in this one.
    private static void FetchUpdateTracingData() =>
        TracingProgress.Fetch(
            progression =>
            {
                // Here the progress is only stored. The bridge's reload stores it as well, but
                // then builds a new call and reloads the page.
                BrindleHomeGameScreen.Instance.UpdateTracingCachedJson(progression);
                EngineLog.Info("Successfull");
            },
            (_, status) => Recover(status, FetchUpdateTracingData)
        );
}

/// <summary>Asks which letters and numbers the current player has traced.</summary>
internal static class TracingProgress
{
    /// <summary>
    /// Subject and player are read at the time of the call, so a repeated fetch asks for whoever is
    /// current then.
    /// </summary>
    public static void Fetch(Action<string> success, Action<string, int> failure) =>
        Facade.GetTracingProgression(
            new BrindleTracingProgressionAPIBody
            {
                subject = Family.CurrentSubject(),
                playerID = Family.CurrentPlayerID().AsText(),
            },
            Token,
            success,
            failure
        );
}
