/*
 * Asks Facade for game recommendations, filling in token, game, player and platform at the moment
 * of the call, and passes the caller's two callbacks straight through, so failures are the
 * caller's to handle.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>Asks which of the publisher's other games suit the current player.</summary>
internal static class RecommendedGames
{
    public static void Fetch(Action<string> success, Action<string, int> failure) =>
        Facade.GameRecommendation(
            Family.GetAuthorizationToken(),
            GameName,
            Family.CurrentPlayerID().AsText(),
            ServicePlatform,
            success,
            failure
        );
}
