/*
 * Pairs each public request method with a private one that builds the request through the manager
 * and passes it, with the caller's callback, to LegacyAnswer.Await or AwaitFor. The public half
 * starts the resulting routine and does not wait, so answers arrive later through the callback.
 * GetConnectivity and GetScreenData also handle failures. TestMethod sends nothing: it runs a
 * timer whose routine is kept in testRoutine, so that the next call can stop it.
 */
using static Marrowvale.Learning.Sdk.LegacyAnswer;

namespace Marrowvale.Learning.Sdk;

// The set-up area's legacy requests. The callback gets the answer's text; of a failure most callers hear nothing.
public sealed partial class SetupInterface
{
    private const float TestDelaySeconds = 10;

    /// <summary>
    /// Null until TestMethod is first called. It is not cleared when the routine ends, so it may
    /// refer to one that has already finished.
    /// </summary>
    private Routine? testRoutine;

    /// <summary>
    /// The callback is given for both outcomes: true when an answer comes, false when the request
    /// fails.
    /// </summary>
    public void GetConnectivity(Action<bool> callback)
    {
        EngineLog.Error("GetConnectivity");
        StartRoutine(CheckConnectivity(callback));
    }

    public void GetServerStatus(Action<string> callback) => StartRoutine(FetchServerStatus(callback));

    public void GetDeviceEmail(string deviceId, Action<string> callback) =>
        StartRoutine(DeviceEmail(deviceId, callback));

    public void VeryifySDKVersion(string gameID, Action<string> callback) =>
        StartRoutine(GetSDKVersion(gameID, callback));

    public void GetRandomPassword(Action<string> callback) => StartRoutine(GetPassword(callback));

    /// <summary>
    /// Both gameId and onError may be null; they go on to AwaitFor as they are.
    /// </summary>
    public void GetScreenData(string? gameId, bool homeScreen, Action<string> callback, Action<string>? onError) =>
        StartRoutine(GetData(gameId, homeScreen, callback, onError));

    public void GetGameJson(string gameId, string jsonName, Action<string> callback) =>
        StartRoutine(FetchJson(gameId, jsonName, callback));

    public void GetLanguageJson(Action<string> callback) => StartRoutine(FetchLanguage(callback));

    public void GetConfiguration(Action<string> callback) => StartRoutine(FetchConfiguration(callback));

    public void PostInterests(string playerId, List<int> interests, Action<string> callback) =>
        StartRoutine(PostInterestsCor(playerId, interests, callback));

    /// <summary>
    /// All three values are strings, so the compiler does not notice a swapped pair. The order is
    /// the same down to the manager.
    /// </summary>
    public void PostPasswordInfo(string user_id, string email, string password, Action<string> callback) =>
        StartRoutine(PostPasswordInfoCor(user_id, email, password, callback));

    /// <summary>
    /// The player's or user's id is not checked here; both strings go on unchanged, the id first
    /// and the collection second.
    /// </summary>
    public void PutOnBoardingCollectionID(string id, string onboardingCollectionId, Action<string> callback) =>
        StartRoutine(PutOnBoardingCollectionIDCor(id, onboardingCollectionId, callback));

    public void PutChurnCollectionID(string id, string churnCollectionId, Action<string> callback) =>
        StartRoutine(PutChurnCollectionIDCor(id, churnCollectionId, callback));

    /// <summary>The callback gets the file's text, followed by the name and the code as they were given.</summary>
    public void GetParticularLanguageJsonData(
        string url,
        Action<string, string, string> callback,
        string fileName,
        string langCode
    ) => StartRoutine(FetchSelectedLanguage(url, callback, fileName, langCode));

    /// <summary>Takes a frame and calls nothing: subtopics are no longer kept on the device.</summary>
    public IEnumerator DownloadSubtopics(
        Subject.SubjectType subjectType,
        int grade,
        string deviceLanguage,
        Action<string>? OnInfo,
        Action<string, object>? OnError,
        Action? OnFinishedDownloadingAndSavingSubtopics
    )
    {
        // This yield makes the method an iterator, so callers can still run it as a routine. None
        // of the callbacks is called, so nothing may wait for them.
        yield return null;
    }

    /// <summary>Calls back after ten seconds, unless it is called again before.</summary>
    public void TestMethod(Action callback)
    {
        // Stopping has to come before the field is overwritten, or the earlier routine could no
        // longer be reached. With calls at 0 and 4 seconds, only the second callback runs, at
        // about 14 seconds. On the first call the field is still null.
        StopRoutine(testRoutine);
        testRoutine = StartRoutine(callRoutine(callback));
    }

    /// <summary>
    /// Being an iterator, it does nothing until it is started. Stopping it during the wait means
    /// that the callback is not called.
    /// </summary>
    private static IEnumerator callRoutine(Action callback)
    {
        yield return Wait.Seconds(TestDelaySeconds);
        EngineLog.Info("callRoutine stops");
        callback();
    }

    /// <summary>
    /// Not an iterator: the log line and the building of the request happen at the call, and only
    /// the waiting is left to the returned routine. Both lambdas drop the text, since only the
    /// outcome counts.
    /// </summary>
    private static IEnumerator CheckConnectivity(Action<bool> callback)
    {
        EngineLog.Error("GetConnectivity 1");
        return Await(Manager.CheckConnectivity(), _ => callback(true), _ => callback(false));
    }

    /// <summary>
    /// Returns the routine made by Await instead of yielding, as do the one-line methods below. An
    /// exception while the manager builds the request therefore reaches the caller of the public
    /// method and is not raised inside a routine.
    /// </summary>
    private static IEnumerator FetchServerStatus(Action<string> callback) => Await(Manager.ServerStatus(), callback);

    private static IEnumerator DeviceEmail(string deviceId, Action<string> callback) =>
        Await(Manager.DeviceEmail(deviceId), callback);

    private static IEnumerator GetSDKVersion(string gameID, Action<string> callback) =>
        Await(Manager.FetchSDKVersion(gameID), callback);

    private static IEnumerator GetPassword(Action<string> callback) => Await(Manager.GetRandomPassword(), callback);

    /// <summary>
    /// Passes a function and not a finished request, because the id may be missing. The request is
    /// built only if AwaitFor calls that function with an id.
    /// </summary>
    private static IEnumerator GetData(
        string? gameId,
        bool homeScreen,
        Action<string> callback,
        Action<string>? onError
    ) => AwaitFor(gameId, id => Manager.GetScreenData(id, homeScreen), callback, onError);

    private static IEnumerator FetchJson(string gameId, string jsonName, Action<string> callback) =>
        Await(Manager.GetGameJson(gameId, jsonName), callback);

    private static IEnumerator FetchLanguage(Action<string> callback) => Await(Manager.DeviceLanguageAPI(), callback);

    private static IEnumerator FetchConfiguration(Action<string> callback) =>
        Await(Manager.PlayerConfiguration(), callback);

    /// <summary>
    /// The list goes to the manager by reference, not as a copy made here.
    /// </summary>
    private static IEnumerator PostInterestsCor(string playerId, List<int> interests, Action<string> callback) =>
        Await(Manager.PostInterests(playerId, interests), callback);

    private static IEnumerator PostPasswordInfoCor(
        string user_id,
        string email,
        string password,
        Action<string> callback
    ) => Await(Manager.PostPasswordInfo(user_id, email, password), callback);

    private static IEnumerator PutOnBoardingCollectionIDCor(string id, string collectionId, Action<string> callback) =>
        Await(Manager.PutOnBoardingCollectionID(id, collectionId), callback);

    private static IEnumerator PutChurnCollectionIDCor(string id, string collectionId, Action<string> callback) =>
        Await(Manager.PutChurnCollectionID(id, collectionId), callback);

    /// <summary>
    /// The lambda keeps the name and the code of its own call, so several downloads can overlap and
    /// each text still arrives with the right pair.
    /// </summary>
    private static IEnumerator FetchSelectedLanguage(
        string url,
        Action<string, string, string> callback,
        string fileName,
        string langCode
    ) => Await(Manager.FetchLocaleJson(url), text => callback(text, fileName, langCode));
}
