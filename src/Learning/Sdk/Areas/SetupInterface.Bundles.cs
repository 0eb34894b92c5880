/*
 * Downloads bundles in routines and reports through callbacks. DownloadAssetBundle checks the ids
 * and the connection, builds the request through the manager and starts
 * DownloadAssetBundleRoutine, which loads the bundle or, on failure, ends in ReportFailedBundle.
 * Sounds take a shorter way: FetchSoundAssetsURL passes on the text of an answer, and
 * DownloadSoundsViaUrl loads a bundle from a given address, both by way of LegacyAnswer.Await.
 */
using System.Diagnostics;
using OnFailure = System.Action<string, System.Collections.Generic.Dictionary<string, string>>;

namespace Marrowvale.Learning.Sdk;

// The legacy downloads of bundles, which hand the bundle to the caller instead of keeping it on the device.
public sealed partial class SetupInterface
{
    /// <summary>What a downloaded bundle is for.</summary>
    public enum AssetBundleType
    {
        /// <summary>
        /// Numbering starts at 1, so an unset value of 0 is not a defined kind and is refused by
        /// GetAssetbundleEventTypeString.
        /// </summary>
        SpriteSheets = 1,
        Sounds = 2,
        Crosspromotion = 3,
    }

    /// <summary>
    /// SpriteSheets becomes "spritesheets". The result goes into the requests, so renaming an enum
    /// member changes what the services receive.
    /// </summary>
    public string GetAssetbundleEventTypeString(AssetBundleType assetBundleType)
    {
        if (Enum.IsDefined(assetBundleType))
        {
            return assetBundleType.ToString().ToLowerInvariant();
        }

        BrindleError.ThrowBrindleError(
            "GetEventTypeString failed",
            $"eventType not found: {assetBundleType}",
            new StackTrace()
        );
        // The compiler needs a value on this path; callers see it only if ThrowBrindleError
        // returns.
        return "";
    }

    /// <summary>After a failed request the finish callback is called with no bundle, and then the error one.</summary>
    public void DownloadAssetBundle(
        AssetBundleType assetBundleType,
        string playerId,
        string userId,
        string deviceId,
        string deviceModel,
        int timeZone,
        string langugage,
        string osVersion,
        string orientation,
        string gameName,
        int grade,
        Action<string> OnInfo,
        OnFailure OnError,
        Action<Bundle?, AssetBundleType, byte[]?> OnFinishedDownloadingAssetBundle
    )
    {
        // With either id missing, OnError is called before this method returns and the finish
        // callback is not called at all. A caller that waits for the finish must therefore listen
        // to both.
        if (string.IsNullOrEmpty(playerId) || string.IsNullOrEmpty(userId))
        {
            OnError("playerId or userId cannot be empty", []);
            BrindleLog.write(LegacyAnswer.MissingIdWarning, BrindleLogType.Warning);
        }
        else if (!LegacyAnswer.IsOffline(OnInfo))
        {
            // Reached only when IsOffline answers false. When it answers true, this method calls
            // neither OnError nor the finish callback; only OnInfo has been handed on. The kind is
            // turned into its name here, so an unknown one shows up in the caller's own call and
            // not later in the routine.
            var request = Manager.DownloadAssetBundle(
                GetAssetbundleEventTypeString(assetBundleType),
                playerId,
                userId,
                deviceId,
                deviceModel,
                timeZone,
                langugage,
                osVersion,
                orientation,
                gameName,
                grade
            );
            StartRoutine(
                DownloadAssetBundleRoutine(request, assetBundleType, OnError, OnFinishedDownloadingAssetBundle)
            );
        }
    }

    public void FetchSoundAssetsURL(
        string os_version,
        AssetBundleType event_type,
        string grade,
        string locale,
        Action<string> callback,
        Action<string> Error
    ) => StartRoutine(SoundAssetsURLRoutine(os_version, event_type, grade, locale, callback, Error));

    /// <summary>
    /// Takes no error callback, so a caller has no way here to be told of a failure.
    /// </summary>
    public void DownloadSoundsViaUrl(
        string url,
        string locale,
        Action<Bundle?, string, byte[]> OnFinishedDownloadingSound
    )
    {
        EngineLog.Info("DownloadSoundsViaUrl");
        StartRoutine(DownloadSoundRoutine(url, locale, OnFinishedDownloadingSound));
    }

    private static IEnumerator DownloadAssetBundleRoutine(
        WebCall request,
        AssetBundleType kind,
        OnFailure onError,
        Action<Bundle?, AssetBundleType, byte[]?> onFinished
    )
    {
        // The routine resumes once the request is done; its bytes, text and error are read only
        // after this point.
        yield return request;
        request.LogAnswer($"{kind} ");
        if (request.Succeeded())
        {
            // The receiver gets the loaded bundle and the raw bytes it came from. The break below
            // keeps a success from running on into the failure steps.
            onFinished(Bundle.FromBytes(request.Bytes), kind, request.Bytes);
            yield break;
        }

        request.LogError();
        BrindleLog.write("Calling the download with null bundle", BrindleLogType.Debug);
        // Receivers must check for null. If this callback throws, the report below is not reached
        // and onError hears nothing.
        onFinished(null, kind, null);
        ReportFailedBundle(request, kind, onError);
    }

    /// <summary>
    /// Prefers the message that came with the answer, and falls back to a fixed text naming the
    /// kind when that is null or empty. onError is called once in both cases, along with the
    /// request's details.
    /// </summary>
    private static void ReportFailedBundle(WebCall request, AssetBundleType kind, OnFailure onError)
    {
        var text = LegacyAnswer.Quotable(request.Text, "www.text is null");
        var error = LegacyAnswer.Quotable(request.Error, "www.error is null");
        // The log gets the message through SecretMask, while onError gets it as it came.
        if (request.Message() is { Length: > 0 } message)
        {
            BrindleLog.write(
                $"Cannot download asset bundle (\"{kind}\"): {SecretMask.Body(message)} :: {text} ;; {error}",
                BrindleLogType.Warning
            );
            onError(message, LegacyAnswer.Details(request));
        }
        else
        {
            onError($"DownloadAssetBundleRoutine, response error ({kind}).", LegacyAnswer.Details(request));
            BrindleLog.write(
                $"DownloadAssetBundleRoutine, response error (\"{kind}\"): {text} ;; {error}",
                BrindleLogType.Warning
            );
        }
    }

    private static IEnumerator DownloadSoundRoutine(
        string url,
        string locale,
        Action<Bundle?, string, byte[]> onFinished
    )
    {
        EngineLog.Info("DownloadSoundRoutine");
        var request = Manager.DownloadSoundsFromUrl(url);
        // The lambda ignores the text it is given and takes the bytes from the request, because a
        // bundle is binary. The log line below waits until this inner routine has ended.
        yield return LegacyAnswer.Await(
            request,
            _ => onFinished(Bundle.FromBytes(request.Bytes), locale, request.Bytes)
        );
        EngineLog.Info($"<color=red>::::: nnn {SecretMask.Body(request.Text)}</color>");
    }

    /// <summary>
    /// Has no yield of its own, so the kind's name, the lower-cased locale and the request are
    /// worked out while FetchSoundAssetsURL is still running. A null locale thus throws to its
    /// caller.
    /// </summary>
    private IEnumerator SoundAssetsURLRoutine(
        string osVersion,
        AssetBundleType kind,
        string grade,
        string locale,
        Action<string> callback,
        Action<string> onError
    ) =>
        LegacyAnswer.Await(
            Manager.FetchSoundsAssetsAttributes(
                osVersion,
                GetAssetbundleEventTypeString(kind),
                grade,
                locale.ToLowerInvariant()
            ),
            callback,
            onError
        );
}
