/*
 * Gets the sound bundle for the current player's language, grade and subject, and passes tracing
 * progress to the web page. FetchAssetBundle asks the services first, then loads a local copy or
 * downloads a new one, and both paths end in OnSuccessDownloadBundle. Tracing data reaches the
 * page either as a raised call built from cachePreshoolJSON or as an update stored in the JS
 * bridge.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

// The voice-over bundle, and the data of the tracing page.
public sealed partial class BrindleHomeGameScreen
{
    private const string os_version = ServicePlatform;

    public BrindleEngineJSEventListener brindleEngineJS = null!;

    /// <summary>The player's tracing progress, as the services last gave it.</summary>
    public string cachePreshoolJSON = "";

    /// <summary>
    /// Returns at once; the sounds arrive later through the callbacks. A refused request passes
    /// this method to RecoverOrLog, whereas a failed download is only logged.
    /// </summary>
    public void FetchAssetBundle()
    {
        var body = new BrindleAssetAPIBody
        {
            event_type = "sounds",
            os_version = os_version,
            locale = Facade.ConvertedCurrLang(),
            grade = Family.CurrentPlayerGrade(),
            subject = Family.CurrentSubject(),
        };
        Facade.GetAssetsBundle(body, OnSuccessAssetsBundle, OnFailureAssetsBundle);
    }

    /// <summary>Starts a tracing break.</summary>
    public void RaiseWebTracingContent()
    {
        var transmission = new TracingDataTransmission { tracingAPIData = cachePreshoolJSON };
        // isCached selects the kind of call: true gives the runtime form, false the first-load
        // form that UpdatePage also builds. A null result is raised as empty text.
        var call = transmission.GenerateDataToPass(cachePreshoolJSON, BrindleEngineJSBridge.instance.isCached);
        brindleEngineJS.Raise(call ?? "");
    }

    public void UpdateTracingCachedJson(string progression) => cachePreshoolJSON = progression;

    public void SendDataTowebAtRuntime() =>
        TracingProgress.Fetch(UpdatePage, (_, status) => Family.RecoverOrLog(status, SendDataTowebAtRuntime));

    /// <summary>
    /// Both forms must be built before either is stored, so the bridge never gets a new runtime
    /// call from here beside an old startup call. cachePreshoolJSON isn't changed.
    /// </summary>
    private static void UpdatePage(string progression)
    {
        var transmission = new TracingDataTransmission { tracingAPIData = progression };
        if (
            transmission.GenerateDataToPass(progression, atRuntime: true) is { } runtimeCall
            && transmission.GenerateDataToPass(progression, atRuntime: false) is { } firstLoadCall
        )
        {
            BrindleEngineJSBridge.instance.UpdateEngineRuntimeData(runtimeCall);
            BrindleEngineJSBridge.instance.UpdateTracingStartupData(firstLoadCall);
        }
    }

    private static void OnSuccessAssetsBundle(string answer)
    {
        // The answer's text isn't read here; the Facade is asked whether the sounds are already on
        // the device.
        if (Facade.CheckSoundAssetsAvailable())
        {
            var path = Facade.GetSoundAssetPersistandPath();
            Facade.LoadBundleLocally(path, BrindleAssetBundleType.AUDIO_CLIP, OnSuccessDownloadBundle);
            return;
        }

        // The old sounds are deleted before the download starts, so a failed download leaves no
        // earlier copy to fall back on.
        Facade.DeletePreviousSoundAssets();
        Facade.DownloadMediaViaUrl(Facade.AssetbundleURL(), "", OnSuccessDownloadBundle, OnFailurDownloadBundle);
    }

    private static void OnSuccessDownloadBundle(BundleRequest request) =>
        BrindleAudioManager.DownloadedSoundsAssetbundle(request);

    private static void OnFailurDownloadBundle(string error) => EngineLog.Info(error);

    private void OnFailureAssetsBundle(string answer, int status) => Family.RecoverOrLog(status, FetchAssetBundle);
}
