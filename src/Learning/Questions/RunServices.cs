using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Questions;

/// <summary>The few things that every kind of question run asks of the learning shell.</summary>
internal static class RunServices
{
    public const string CompulsoryMoment = nameof(BrindleObservabilityHandler.Moments.Compulsory_Question);

    /// <summary>Whether the run was asked for by the home screen's balloon, and not by the game.</summary>
    public static bool CameFromHomeScreen => BrindleHomeGameScreen.Instance.OrNull()?.isLearningButtonCliked ?? false;

    /// <summary>Lets the learning screens cover and silence the game, or hands the screen back to it.</summary>
    public static void CoverGame(bool covered)
    {
        BrindleAudioManager.IN_UI = covered;
        BrindleUI.Instance.Toggle(covered);
    }

    public static void LogEvent(EventName name, params (string Key, object? Value)[] parameters) =>
        LogEvent(name.ToString(), parameters);

    public static void LogEvent(string name, params (string Key, object? Value)[] parameters) =>
        AnalyticsHandler.instance.LogBrindleEvent(
            name,
            parameters.Length == 0 ? null : parameters.ToDictionary(pair => pair.Key, pair => pair.Value)
        );

    public static void ShowNotice(string headerKey, string textKey) =>
        BrindlePopUp.instance.ShowPopUp(
            headerKey,
            textKey,
            BrindleDynamicJsonKeys.Generic_Generic_KEY_OK,
            BrindlePopUp.instance.Close
        );

    /// <summary>After a refused token: gets a new one and repeats the request, or starts the shell over.</summary>
    /// <param name="status">The HTTP status of the failed request.</param>
    /// <param name="repeat">Null when the request was itself such a repeat.</param>
    /// <returns>Whether the failure is being dealt with.</returns>
    public static bool RecoverToken(int status, Action? repeat)
    {
        if (status is HttpStatus.BadRequest or HttpStatus.Unauthorised)
        {
            EngineLog.Info(status.AsText());
        }
        if (status != HttpStatus.Unauthorised || repeat is null)
        {
            return false;
        }
        Family.RenewAndRepeat(repeat);
        return true;
    }
}
