/*
 * Sends one tracing request for the current player, reading the subject, player id and token at
 * the moment of the call. The outcome arrives only through the two callbacks, and nothing is kept
 * between calls.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>Asks which letters and numbers the current player has traced.</summary>
internal static class TracingProgress
{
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
