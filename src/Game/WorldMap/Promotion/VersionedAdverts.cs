using System.Text.Json;
using Tumbocraft.Services.Bindings;

namespace Marrowvale.Game.WorldMap;

/// <summary>Promotion content that is fetched once for each version that the remote configuration names.</summary>
/// <param name="prefsKey">The stored setting with the description.</param>
/// <param name="remoteKey">The remote setting with the version wanted.</param>
/// <param name="versionKey">The stored setting with the version on the device.</param>
/// <param name="folder">Holds a folder of pictures for each version.</param>
/// <param name="endpoint">The cloud function that answers.</param>
public abstract class VersionedAdverts<T>(
    string prefsKey,
    string remoteKey,
    string versionKey,
    string folder,
    string endpoint
) : UniversalServerAdverts<T>(prefsKey)
    where T : class, new()
{
    private readonly AppInfo m_Info = new();

    private string m_DataUrl => $"{StudioLinks.Cloud}/{endpoint}";

    private string RemoteVersion => RemoteConfig.instance.GetStringUnreliable(remoteKey);

    public void StartLoading()
    {
        var version = RemoteVersion;
        if (version == "" || version == GetCachedVersion())
        {
            LoadFromPersistentIfPossible();
        }
        else
        {
            DownloadMainJson(version);
        }
    }

    public override void DownloadMainJson(string version)
    {
        // The pictures of a download that this one replaces must not count for it.
        Stop();
        m_JsonRequest = new JsonRequest<T>(m_DataUrl, RecordJson.Write(m_Info), version);
        Request(m_JsonRequest);
    }

    public override void DownloadedSuccessfull()
    {
        SetCachedVersion(RemoteVersion);
        LoadFromPersistentIfPossible();
    }

    public override string GetPersistentPath() => $"{DataFolder.Root}/{folder}/{RemoteVersion}/";

    public string GetCachedVersion() => StoredSettings.Game.GetText(versionKey);

    public void SetCachedVersion(string version)
    {
        StoredSettings.Game.SetText(versionKey, version);
        StoredSettings.Game.Save();
    }

    public void LoadFromPersistentIfPossible()
    {
        if (!StoredSettings.Game.Has(m_PrefsKey))
        {
            return;
        }

        try
        {
            Keep(RecordJson.Read<T>(StoredSettings.Game.GetText(m_PrefsKey)));
            Setup();
        }
        catch (JsonException failure)
        {
            Log.Exception(failure);
        }
    }

    /// <summary>Shows the description that has just been loaded.</summary>
    public virtual void Setup() { }

    /// <summary>Whether a field holds the picture itself.</summary>
    protected static bool IsEmbedded(string? binary) => !string.IsNullOrEmpty(binary) && !binary.StartsWith('@');

    protected abstract void Keep(T description);

    protected Sprite? StoredPicture(string name) =>
        DataFolder.IsPlainName(name) && LoadPersistentImage(GetPersistentPath() + name + Png) is { } texture
            ? Sprite.Of(texture)
            : null;
}

/// <summary>How the game introduces itself to the studio's server.</summary>
public class AppInfo
{
    public string AppName = "Tumbo Marrowvale";
    public string OS = "Android";
}
