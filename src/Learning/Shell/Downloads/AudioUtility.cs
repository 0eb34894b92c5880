namespace Marrowvale.Learning.Shell;

/// <summary>Fetches a single spoken clip.</summary>
public static class AudioUtility
{
    /// <summary>Web addresses only. A network error gives no answer; an answer that is no sound gives null.</summary>
    public static IEnumerator DownloadAudioClip(string Url, Action<SoundClip?> OnComplete)
    {
        EngineLog.Info("Audio Url: " + Url);
        var request = WebCall.Get(Url);
        yield return request.Send();
        if (request.IsNetworkError)
        {
            EngineLog.Info(request.Error);
            yield break;
        }

        var clip = request.IsHttpError ? null : SoundClip.FromOgg(Path.GetFileNameWithoutExtension(Url), request.Bytes);
        if (clip == null)
        {
            EngineLog.Info("Exception in audio download");
        }

        OnComplete(clip);
    }
}
