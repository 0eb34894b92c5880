namespace Marrowvale.Learning.Accounts;

/// <summary>What every account screen needs of the shell: its services, analytics and ways of reporting a failure.</summary>
public abstract class AccountComponent : Component
{
    private const string NoAnswerKey = "Account_Error_NoAnswer";

    protected static void LogOnboarding(EventName name, EventParameters? parameters = null) =>
        AnalyticsHandler.instance.LogOnBoardingBrindleEvent(name, parameters);

    /// <summary>Logs an onboarding event as coming from one of the <see cref="BrindleScreenNames"/>.</summary>
    protected static void LogOnboardingFrom(string screen, EventName name, EventParameters? parameters = null)
    {
        Controller.previousScreen = screen;
        LogOnboarding(name, parameters);
    }

    protected static void PlayClick() => BrindleAudioManager.Instance.Play("buttonclick");

    /// <summary>Without a connection the family is told so instead.</summary>
    protected static void WhenOnline(Action action) =>
        BrindleDownloadHandler.instance.IsInternetAvailable(isConnected =>
        {
            if (isConnected)
            {
                action();
            }
        });

    /// <summary>The reason that a refusal gives, or a plain one when there was no readable answer.</summary>
    internal static string MessageOf(string? answer) =>
        MemberOf(answer, "Message") is string { Length: > 0 } message ? message : Facade.LocalizeText(NoAnswerKey);

    protected static object? MemberOf(string? answer, string name) =>
        (UntypedJson.TryRead(answer) as JsonTable)?.GetValueOrDefault(name);

    /// <summary>Takes the overlay down and shows a text, or the text of a key, above an OK button.</summary>
    protected static void Tell(string key, Action? confirmed = null) =>
        BrindlePopUp.instance.ShowPopUp(
            BrindleDynamicJsonKeys.Generic_Generic_KEY_WARN_UPDATE_HEADER,
            key,
            BrindleDynamicJsonKeys.Generic_Generic_KEY_OK,
            confirmed
        );

    /// <summary>Repeats a request whose token had expired. Any other failure is told, and the screen stays.</summary>
    protected static void RenewOrTell(string answer, int status, Action request)
    {
        if (status == HttpStatus.Unauthorised)
        {
            Family.RenewAndRepeat(request);
            return;
        }
        EngineLog.Info($"{request.Method.Name} failed with {status}");
        Tell(MessageOf(answer));
    }

    /// <summary>Refreshes the cached subjects. Nobody waits for the answer.</summary>
    protected static void RefreshSubjects() =>
        Facade.AvailableSubjectsForPlayer(
            _ => EngineLog.Info("The subjects are refreshed."),
            (_, status) => EngineLog.Info($"Refreshing the subjects failed with {status}")
        );

    /// <summary>Becomes the single instance, or destroys itself when there is one already.</summary>
    protected bool Claim<T>(ref T instance)
        where T : AccountComponent
    {
        if (instance != null)
        {
            EngineLog.Warning($"{typeof(T).Name} already exists!");
            Destroy();
            return false;
        }
        instance = (T)this;
        return true;
    }
}
