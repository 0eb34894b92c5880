/*
 * Wraps the facade's requests for changing the subject or subtopic and for reading the results
 * back, so that callers can chain them by passing the next step as a callback. The token and
 * player id are read when a wrapper is called, so a repeated step has to call the wrapper again to
 * send the new token. OnFailure builds the failure callback for the two AfterChange methods and
 * for callers of the plain wrappers.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;

namespace Marrowvale.Learning.Hub;

/// <summary>The steps that the hub's and the topic grid's chains of requests have in common.</summary>
internal static class HubCalls
{
    public static void Click() => PlaySound("buttonclick");

    public static EventParameters SelectedSubject() =>
        new() { [BrindleEventParameters.selected_subject] = Family.CurrentSubject() };

    /// <summary>A 401 repeats the step with a new token. Anything else tells the family and goes back.</summary>
    public static Action<string, int> OnFailure(Action repeat, Action? goBack = null, EventName? refused = null) =>
        (_, status) =>
        {
            // Only a 400 with an event name is reported. The status still goes on to
            // RecoverOrApologise, so a reported refusal is also handled as a failure.
            if (status == HttpStatus.BadRequest && refused is { } name)
            {
                Report(name);
            }

            RecoverOrApologise(status, repeat, goBack);
        };

    public static void ChangeSubject(string subject, Action next, Action<string, int> failure) =>
        Facade.PlayerChangeSubject(
            new BrindlePlayerChangeSubjectAPIBody { id = Facade.GetCurrentPlayerID(), subject = subject },
            Token,
            _ => next(),
            failure
        );

    public static void ChangeSubtopic(string subtopicId, Action<string> success, Action<string, int> failure) =>
        Facade.PlayerChangeSubtopic(
            new BrindlePlayerChangeSubtopicAPIBody { id = Facade.GetCurrentPlayerID(), subtopic_id = subtopicId },
            Token,
            success,
            failure
        );

    /// <summary>
    /// The answer passed to the callback is ignored, and the new subtopic is read from the facade
    /// instead.
    /// </summary>
    public static void CurrentSubtopic(Action next, Action<string, int> failure) =>
        Facade.GetPlayerCurrentSubtopic(
            Token,
            Facade.GetCurrentPlayerID().AsText(),
            _ =>
            {
                EngineLog.Info("The player's subtopic is " + Facade.GetCurrentPlayerSubtopicID());
                next();
            },
            failure
        );

    /// <summary>
    /// A subject change is reported as a success only here, once the list of players has been
    /// fetched again.
    /// </summary>
    public static void PlayersAfterChange(Action next, Action repeat, Action? goBack = null)
    {
        Facade.GetAllPlayersList(
            Token,
            _ =>
            {
                Report(EventName.NumberNook_subjectChangeSuccess, SelectedSubject());
                next();
            },
            OnFailure(repeat, goBack, EventName.NumberNook_subjectChangeFailure)
        );
    }

    public static void SubtopicAfterChange(Action next, Action repeat, Action? goBack = null) =>
        CurrentSubtopic(
            () =>
            {
                Report(EventName.NumberNook_subtopicChangeSuceess);
                next();
            },
            OnFailure(repeat, goBack, EventName.NumberNook_subtopicChangeFailure)
        );
}
