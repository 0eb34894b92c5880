/*
 * Turns a message path from the tracing page into an action and carries it out. The bridge asks
 * GetRightInterface for the action and passes the message's arguments to DoBridgeAction. The
 * actions submit a traced character, log analytics, show the page, play a voice-over or end the
 * break, and they share no state with one another.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Hub.WebPageAction;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>The messages that the tracing page may send, by their paths.</summary>
public static class ChooseWebViewAction
{
    /// <summary>
    /// Factories rather than instances, so each message gets a fresh action and the arguments held
    /// by one OnAPICall cannot be replaced by the next message. Paths must match exactly, including
    /// case.
    /// </summary>
    private static readonly Dictionary<string, Func<IBrindleEngineJS>> performAction = new()
    {
        ["CallBrindleAPI"] = () => new OnAPICall(),
        ["SendAnalytics"] = () => new SendAnalytics(),
        ["ExitFromWebView"] = () => new ExitFromWebView(),
        ["BrindleTracingPageLanded"] = () => new BrindleTracingPageLanded(),
        ["PlayGrownUpPrompt"] = () => new PlayEngineSound(),
    };

    public static IBrindleEngineJS? GetRightInterface(string path)
    {
        if (performAction.TryGetValue(path, out var make))
        {
            return make();
        }

        // Null tells the bridge to do nothing, so an unknown path leaves the break running.
        EngineLog.Warning($"ChooseWebViewAction: GetRightInterface() There is no action for {path}.");
        return null;
    }
}

/// <summary>What the game does about one message of the tracing page.</summary>
public interface IBrindleEngineJS
{
    void DoBridgeAction(Dictionary<string, string> arguments);
}

/// <summary>Tells the services that a character has been traced.</summary>
public sealed class OnAPICall : IBrindleEngineJS
{
    private Dictionary<string, string> keyValuesData = [];

    public void DoBridgeAction(Dictionary<string, string> arguments)
    {
        // ShowWebView has the player loop stopped while the page is up, so it is enabled before
        // the request and stopped again once the submission succeeds.
        Controller.EnablePlayerLoop();
        keyValuesData = arguments;
        FireAPI();
    }

    /// <summary>
    /// On failure the same body is handed on for a repeat, so a retry sends the character that was
    /// traced, not newer arguments.
    /// </summary>
    private static void Submit(BrindlePreschoolSubmitSolutionAPIBody body) =>
        Facade.SubmitPreschoolSolution(
            body,
            Token,
            _ =>
            {
                EngineLog.Info("SubmitPreschoolSolution on success ");
                Controller.TerminatePlayerLoop();
            },
            (_, status) => WebPageAction.Recover(status, () => Submit(body))
        );

    private void FireAPI()
    {
        // The three lookups below throw if the page left a key out, which happens before anything
        // is submitted. The bridge catches that exception.
        WebPageAction.LogArguments(keyValuesData, ":OnAPICall:");
        Submit(
            new()
            {
                subject = keyValuesData["subject"],
                sub_subject = keyValuesData["sub_subject"],
                character = keyValuesData["character"],
                player_id = Facade.GetCurrentPlayerID().AsText(),
                user_id = Facade.GetUserID().AsText(),
                language = Family.ConvertedLang(),
                game_id = GameName,
            }
        );
    }
}

/// <summary>Passes on an analytics event of the tracing page, with its other arguments as parameters.</summary>
public sealed class SendAnalytics : IBrindleEngineJS
{
    public void DoBridgeAction(Dictionary<string, string> arguments)
    {
        // An event without a name is dropped whole.
        if (Required(arguments, EventNameKey) is not { } name)
        {
            return;
        }

        // The name is taken out because it is passed separately. An event with a name and two
        // other arguments is logged with two parameters.
        var parameters = arguments
            .Where(argument => argument.Key != EventNameKey)
            .ToDictionary(argument => argument.Key, object? (argument) => argument.Value);
        EngineLog.Info("TIME>TIMESCALE ==0");
        AnalyticsHandler.instance.LogBrindleEvent(name, parameters);
    }
}

/// <summary>Shows the tracing page, which has said that it is ready.</summary>
public sealed class BrindleTracingPageLanded : IBrindleEngineJS
{
    public void DoBridgeAction(Dictionary<string, string> arguments)
    {
        EngineLog.Info("BrindleTracingPageLanded   DoBridgeAction ");
        WebPageAction.LogArguments(arguments, ":ExitFromWebView:");
        // On a first load or a reload this is the step that makes the page visible; the bridge may
        // put it off during a pause.
        BrindleEngineJSBridge.instance.ShowWebView();
    }
}

/// <summary>Says aloud, for the tracing page, that the child should get a grown-up.</summary>
public sealed class PlayEngineSound : IBrindleEngineJS
{
    public void DoBridgeAction(Dictionary<string, string> arguments)
    {
        // Without an event name there is neither a log entry nor a sound.
        if (WebPageAction.Required(arguments, WebPageAction.EventNameKey) is { } name)
        {
            AnalyticsHandler.instance.LogBrindleEvent(name);
            BrindleAudioManager.Instance.PlayVoiceOverSound();
        }
    }
}
