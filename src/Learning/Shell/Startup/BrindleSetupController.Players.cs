/*
 * Handles what the game needs for its current player: recommended games, video details,
 * synchronising and the question about equal names. FetchGameRecommendation skips the request if
 * the home screen already has its pictures; otherwise the answer is shown there, or a failure is
 * handed on with the same request for another try. The overlay has to be released on the paths
 * that show nothing new. GetPlayerDetails raises isSyncing, and the method it calls lowers it
 * again.
 */
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

// What follows when a player is made or becomes current.
public sealed partial class BrindleSetupController
{
    private const string ServicePlatform = "android";

    /// <summary>Asks whether two players may really have the same name.</summary>
    public Node SameNameMessegeScreen = null!;
    public bool AllowSameName;
    public bool subjectchange = true;

    public void FetchGameRecommendation()
    {
        var home = BrindleHomeGameScreen.Instance.OrNull();
        home?.FetchAssetBundle();
        // Without a home screen this test fails too, so the request is still sent.
        if (home is { AreAllImagesLoaded: true })
        {
            // No answer will follow on this path, so the overlay has to be released here.
            Overlay.Release();
            EngineLog.Info("The recommendations are shown already.");
            return;
        }

        FetchGameRecommendationNow();
    }

    public void FetchGameRecommendationNow()
    {
        EngineLog.Info(nameof(FetchGameRecommendationNow));
        // The id is only for the log; Fetch is given nothing but the two callbacks.
        var playerId = Family.CurrentPlayerID().AsText();
        EngineLog.Info("Asking for the recommendations of player " + playerId);
        RecommendedGames.Fetch(OnSuccesRecommendation, OnFailureRecommendation);
    }

    public void FetchVideosDetail() =>
        Facade.GetVideosDetail(
            new BrindleVideoContentAPIBody { pid = Family.CurrentPlayerID() },
            Family.GetAuthorizationToken(),
            GameName,
            ServicePlatform,
            OnSuccesVideoDetails,
            OFailureVideoDetails
        );

    /// <summary>
    /// True leads to SyncPlayers and false to UpdatePlayer. Both lower isSyncing before they
    /// return, so the flag is up only during this call.
    /// </summary>
    public void GetPlayerDetails(bool updateAllPlayers)
    {
        isSyncing = true;
        if (updateAllPlayers)
        {
            EngineLog.Info("GetPlayerDetails::: !UpdateAllPlayers");
            SyncPlayers("");
        }
        else
        {
            EngineLog.Info("GetPlayerDetails::: UpdateAllPlayers");
            UpdatePlayer("");
        }
    }

    public void SyncPlayers(string details)
    {
        EngineLog.Info("PlayerDetails" + details);
        isSyncing = false;
    }

    public void UpdatePlayer(string details)
    {
        subjectchange = true;
        EngineLog.Info("Subject is same");
        isSyncing = false;
    }

    public void SameNameYes()
    {
        // The answer is stored before RegisterPlayer runs, so that the new attempt finds
        // AllowSameName set. SameNameNo stores false and registers nobody.
        AnswerSameName(EventName.SameNameScreen_YesBtnClk, allowed: true);
        BrindlePlayerCreator.Instance.RegisterPlayer();
    }

    public void SameNameNo() => AnswerSameName(EventName.SameNameScreen_NoBtnClk, allowed: false);

    public void FinishedDownloadingAndSavingSubtopics() => EngineLog.Info("Player added successfully");

    public void FinishedUpdatePlayer() { }

    public void DownloadPlayerSubtopics()
    {
        isSyncing = false;
        // Needs a loaded main menu, as the instance is used unchecked.
        BrindleNumbernook.Instance.LoadQuestionOnHomeScreen();
    }

    private void AnswerSameName(EventName answer, bool allowed)
    {
        AnalyticsHandler.instance.LogBrindleEvent(answer);
        AllowSameName = allowed;
        SameNameMessegeScreen.SetActive(false);
    }

    private void OnSuccesRecommendation(string answer)
    {
        // The home screen may have gone while the request was running. Then nobody else would take
        // the overlay away.
        if (BrindleHomeGameScreen.Instance == null)
        {
            Overlay.Release();
            return;
        }

        BrindleHomeGameScreen.Instance.ShowGameRecommendation();
    }

    // The home screen waits for this answer behind the overlay.
    private void OnFailureRecommendation(string answer, int status) =>
        Family.RecoverOrAskToRetry(status, FetchGameRecommendationNow);

    private void OnSuccesVideoDetails(string answer) { }

    /// <summary>
    /// Passes the request itself along, so that it can be repeated after a recovery.
    /// </summary>
    private void OFailureVideoDetails(string answer, int status) => Family.RecoverOrLog(status, FetchVideosDetail);
}
