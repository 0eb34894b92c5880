/*
 * Submits a character traced on the web page to the services. DoBridgeAction stores the message's
 * arguments, FireAPI builds the request from them and from the current family and player, and
 * Submit sends it, offering itself for a repeat on failure.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>Tells the services that a character has been traced.</summary>
public sealed class OnAPICall : IBrindleEngineJS
{
    private Dictionary<string, string> keyValuesData = [];

    public void DoBridgeAction(Dictionary<string, string> arguments)
    {
        // Enabled before the request, as the loop may be stopped while the page is up; the success
        // callback stops it again.
        Controller.EnablePlayerLoop();
        keyValuesData = arguments;
        FireAPI();
    }

    /// <summary>
    /// The body is built once and reused, so a repeat sends the same character and player.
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
        // Logged before the lookups, so the arguments are on record even if a missing key throws.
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
