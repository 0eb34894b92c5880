using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

/// <summary>Shows a picture that the server's texts name, once those have had time to arrive.</summary>
public sealed class ImageDownloader : Component
{
    private const float StartSeconds = 5;

    public UiImage downloadedImage = null!;
    public string type = "";
    public string subType = "";
    public string key = "";
    public int version;
    public string url = "";

    /// <summary>The number after an address's last "@"; 1 without one, 0 if no number follows.</summary>
    public static int GetVersion(string url) => url.Split('@') is [_, .., var tail] ? tail.AsWholeNumber() ?? 0 : 1;

    public override void OnFirstFrame() => CallLater(OnStart, StartSeconds);

    public void OnStart()
    {
        url = Facade.GetImageUrl(type, subType, key);
        version = GetVersion(url);
        BrindleDownloadHandler.instance.LoadImage(url, version, LoadImage);
    }

    public void LoadImage(Texture texture)
    {
        EngineLog.Error("LoadImage:: CallBack()");
        downloadedImage.Sprite = Sprite.Of(texture);
    }
}
