/*
 * Turns bundles and textures that have arrived into sounds, sprite sheets and pictures in the
 * game. FinishedDownloadingAssetBundle chooses the path by type: sprite sheets are unpacked at
 * once, while sounds are written to disk first and unpacked when the write calls back. Unpack is
 * the common routine that loads a bundle's clips and hands the request to the manager concerned.
 * The picture methods wrap a texture in a sprite, and AssignScreenImages also counts down
 * numOfUaImages, which has to hold the number of expected pictures beforehand.
 */
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;
using Marrowvale.Learning.Templates;

namespace Marrowvale.Learning.Shell;

// Putting downloaded bundles and pictures to use.
public sealed partial class BrindleSetupController
{
    private static readonly Rect ScreenPictureArea = new(0, 0, 960, 640);

    public string lanShort = "en";
    public int playerGrade;
    public int numOfUaImages;

    private bool _crossPromotionDownloaded;

    public bool IsSplashVideoAvailable() => Facade.CheckSplashVideoAvailable();

    public IEnumerator FinishedDownloadingAssetBundleDelayed(Bundle? bundle, SetupInterface.AssetBundleType type)
    {
        yield return Wait.EndOfFrame;
        // No raw bytes are passed on this route, so StoreSounds returns early for a sounds bundle.
        FinishedDownloadingAssetBundle(bundle, type, null);
    }

    public void FinishedDownloadingAssetBundle(Bundle? bundle, SetupInterface.AssetBundleType type, byte[]? bytes)
    {
        switch (type)
        {
            case SetupInterface.AssetBundleType.SpriteSheets:
                StartRoutine(DownloadedSpritesheetAssetbundle(bundle));
                break;
            case SetupInterface.AssetBundleType.Sounds:
                StoreSounds(bundle, bytes);
                break;
            case SetupInterface.AssetBundleType.Crosspromotion:
                EngineLog.Info("FINISHED DOWNLOADING BRINDLE CROSSPROMOTION ASSETBUNDLE");
                break;
        }
    }

    public IEnumerator DownloadedSpritesheetAssetbundle(Bundle? bundle) =>
        Unpack(bundle, BrindleSpriteManager.DownloadedSpritesheetAssetbundle);

    public IEnumerator DownloadedSoundsAssetbundle(Bundle? bundle) =>
        Unpack(
            bundle,
            request =>
            {
                EngineLog.Info($"The sounds bundle holds {request.Clips.Count} clips.");
                BrindleAudioManager.DownloadedSoundsAssetbundle(request);
            }
        );

    public IEnumerator DownloadedCrosspromotionAssetbundle(Bundle? bundle) =>
        Unpack(
            bundle,
            request =>
            {
                EngineLog.Info("SENDING CROSS PROMO OBJECTS");
                BrindleCrossPromotion.DownloadedCrosspromotionAssetbundle(request);
            }
        );

    public void WriteFileToDisk(string path, byte[] bytes, Action? callback) =>
        StartRoutine(WriteBytes(path, bytes, callback));

    public IEnumerator WriteBytes(string path, byte[] bytes, Action? callback) =>
        DownloadedFiles.Write(path, bytes, callback);

    public void DownloadCrossPromotionImage()
    {
        if (!_crossPromotionDownloaded)
        {
            _crossPromotionDownloaded = true;
            EngineLog.Info("No cross-promotion picture is fetched for " + Device.LanguageName);
        }
    }

    public void AssignScreenImagesOnBoarding(UiImage? image, Texture? texture)
    {
        // The image may have been destroyed while its picture was loading. A missing texture
        // leaves the present sprite as it is.
        if (image == null)
        {
            EngineLog.Info("AssignScreenImagesOnBoarding  The image is gone.");
        }
        else if (texture != null)
        {
            image.Sprite = new Sprite(texture, new Rect(0, 0, texture.Width, texture.Height), Vec2.Zero);
        }
    }

    public void AssignRateImage(UiImage image, Texture? texture)
    {
        AssignScreenImagesOnBoarding(image, texture);
        // Comes after the sprite is set, because the native size is taken from it.
        image.SetNativeSize();
    }

    public void AssignScreenImages(UiImage image, Texture? texture)
    {
        if (texture != null)
        {
            image.Sprite = new Sprite(texture, ScreenPictureArea, Vec2.Zero);
        }

        // A call without a texture counts as well. With numOfUaImages at 2, the first call leaves
        // 1 and the second reaches 0 and saves the mark, whichever pictures arrived.
        if (--numOfUaImages == 0)
        {
            BrindlePlayerPrefs.SavePrefs(BrindleDownloadHandler.USERFLOWJSON, 1);
        }
    }

    private static IEnumerator Unpack(Bundle? bundle, Action<BundleRequest> use)
    {
        // Without a bundle the routine ends here and the receiving manager is not called.
        if (bundle is null)
        {
            yield break;
        }

        var request = new BundleRequest(bundle);
        yield return request.LoadClips();
        use(request);
    }

    private void StoreSounds(Bundle? bundle, byte[]? bytes)
    {
        // Copied, so that the callback below saves the grade the file was written for, even if
        // playerGrade changes during the write.
        var grade = playerGrade;
        var marker = lanShort + "grade" + grade.AsText();
        // An existing marker means this language and grade are stored already. For "en" and grade
        // 3 the marker is "engrade3".
        if (BrindlePlayerPrefs.HasKey(marker) || bundle is null || bytes is not { Length: > 0 })
        {
            return;
        }

        var fileName = lanShort + bundle.Name + grade.AsText();
        // The bundle's own name becomes part of the path, so it is checked before PathOf builds
        // one from it.
        if (!DataFolder.IsPlainName(fileName) || fileName.Contains(".."))
        {
            EngineLog.Warning("The sounds bundle's name is not a plain file name.");
            return;
        }

        WriteFileToDisk(
            DataFolder.PathOf(fileName),
            bytes,
            () =>
            {
                // Saved only once the write has called back. A write that was cut short leaves no
                // marker, and the next download is stored again.
                BrindlePlayerPrefs.SavePrefs(marker, grade);
                EngineLog.Info("Done writing asset bundle to local storage");
                StartRoutine(DownloadedSoundsAssetbundle(bundle));
            }
        );
    }
}
