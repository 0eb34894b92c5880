/*
 * Gets the family back in after a request is refused. RecoverOrLog and RecoverOrAskToRetry sort
 * failures by status: a 401 goes to RenewAndRepeat, which renews the token and runs the request
 * again, and the rest are logged or also offered for a retry. If the renewal fails or comes too
 * often in a row, a pop-up leads to a sign-in with the stored address and password, and if that
 * fails too, the shell restarts. RefreshTheToken and UserLogIN form a second path, which repeats
 * no request but goes on to the profile or the players list.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

// Getting back in when the services refuse a token.
public sealed partial class SdkGameManager
{
    private const string RestartLine = "Restart the game ";
    private const string ErrorHeader = "ERROR";
    private const string LoginButton = "LOGIN";

    // A server that renews tokens and then refuses them all the same must not be asked without end.
    private const int MostRenewalsInARow = 10;
    private const float RowEndsAfterSeconds = 10;

    private int _renewalsInARow;
    private float _lastRenewal;

    /// <summary>Renews the token or, failing that, asks the family to sign in again.</summary>
    public void RefreshTokenExtenstion(Action<string> success, Action<string> failure)
    {
        // A renewal at most 10 seconds after the previous one lengthens the row; a longer gap
        // starts again at 1. Renewals at 100, 104 and 120 seconds count 1, 2, 1. The eleventh in a
        // row skips the server and asks the family.
        _renewalsInARow = Clock.RealTime - _lastRenewal > RowEndsAfterSeconds ? 1 : _renewalsInARow + 1;
        _lastRenewal = Clock.RealTime;
        if (_renewalsInARow > MostRenewalsInARow)
        {
            AskToSignIn(success, failure);
            return;
        }

        Facade.GetRefreshTokenExtension(
            GetRefreshTokenFromAppsGroup(),
            answer =>
            {
                // Must come before success: the repeated request reads its token from the shared
                // record where that is valid, and would otherwise send the old one.
                SaveDataOnAndroidAppsGroupFolder();
                success(answer);
            },
            (_, _) => AskToSignIn(success, failure),
            onToken: null
        );
    }

    /// <summary>The usual answer to a 401: repeat the request with a new token, or else restart the shell.</summary>
    public void RenewAndRepeat(Action request, string restartLine = RestartLine) =>
        RefreshTokenExtenstion(
            _ => request(),
            _ =>
            {
                EngineLog.Info(restartLine);
                Controller.ResetScenes();
            }
        );

    /// <summary>Handles the failure of a request that nobody waits for.</summary>
    public void RecoverOrLog(int status, Action request, string restartLine = RestartLine)
    {
        if (status == HttpStatus.Unauthorised)
        {
            RenewAndRepeat(request, restartLine);
        }
        else
        {
            // The log shows the delegate's method name, so pass a named method rather than a
            // lambda to keep the line readable.
            EngineLog.Info($"{request.Method.Name} failed with {status}");
        }
    }

    /// <summary>Handles the failure of a request without which the family cannot go on.</summary>
    public void RecoverOrAskToRetry(int status, Action request, string restartLine = RestartLine)
    {
        RecoverOrLog(status, request, restartLine);
        // RecoverOrLog has already dealt with a 401, and a notice on top would have the request
        // repeated twice.
        if (status != HttpStatus.Unauthorised)
        {
            RetryNotice.Insist(request);
        }
    }

    public void RefreshTheToken() =>
        Facade.GetRefreshToken(GetRefreshTokenFromAppsGroup(), OnSuccessRefreshTokens, OnFailureRefreshTokens);

    public void UserLogIN() => SignInAgain(OnSuccessLogIn, OnFailureLogIN);

    private void SignInAgain(Action<string> success, Action<string, int> failure) =>
        Facade.UserLogin(
            new BrindleLogInAPIBody { email = GetEmailFromAppsGroup(), password = GetPasswordFromAppsGroup() },
            success,
            failure
        );

    /// <summary>
    /// Both callbacks travel on through the pop-up, so the request that met the 401 is still
    /// repeated after the sign-in.
    /// </summary>
    private void AskToSignIn(Action<string> success, Action<string> failure) =>
        BrindlePopUp.instance.ShowPopUp(
            ErrorHeader,
            "YOU NEED TO LOGIN, REFRESH TOKEN EXPIRE TOO",
            LoginButton,
            () => SignInBehindOverlay(success, failure)
        );

    private void SignInBehindOverlay(Action<string> success, Action<string> failure)
    {
        var overlay = Overlay;
        // Read before Hold changes it, so that Restore can bring back what the family saw.
        var before = overlay.State;
        BrindlePopUp.instance.HandlePopUp(false);
        overlay.Hold();
        SignInAgain(
            answer =>
            {
                SaveDataOnAndroidAppsGroupFolder();
                overlay.Restore(before);
                success(answer);
            },
            (_, _) => failure("Failure")
        );
    }

    private void OnSuccessRefreshTokens(string answer)
    {
        SaveDataOnAndroidAppsGroupFolder();
        GetUserProfile();
    }

    private void OnFailureRefreshTokens(string answer, int status)
    {
        EngineLog.Info($"{nameof(OnFailureRefreshTokens)} {status}");
        // With the refresh token refused, the stored address and password are tried next; other
        // failures end with the log line.
        if (status == HttpStatus.Unauthorised)
        {
            UserLogIN();
        }
    }

    private void OnSuccessLogIn(string answer)
    {
        SaveDataOnAndroidAppsGroupFolder();
        // With 0 as the stored player the path ends here, and no players list is fetched.
        if (BrindlePlayerPrefs.GetIntPrefs(SdkKeys.CurrentPlayerId) != 0)
        {
            Facade.GetAllPlayersList(GetAuthorizationToken(), OnSuccessPlayerList, OnFailurePlayersList);
        }
    }

    private void OnFailureLogIN(string answer, int status)
    {
        // The notice shows the bare status, such as 401, so there is nothing to translate; other
        // statuses show nothing.
        if (status is HttpStatus.Unauthorised or HttpStatus.BadRequest)
        {
            var popUp = BrindlePopUp.instance;
            popUp.ShowPopUp(ErrorHeader, status.AsText(), LoginButton, popUp.Close, nolocaliseText: true);
        }
    }
}
