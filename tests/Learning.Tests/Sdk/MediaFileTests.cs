/*
 * Checks how the SDK stores, finds, moves and deletes downloaded sound bundles and splash videos
 * in the data folder. The file names are derived from the cached description of the asset, so a
 * description is cached before any path is asked for. Tests then download through the simulated
 * web or place files by hand, and look at both the SDK's answers and the disk.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Tests.Sdk;

public sealed class MediaFileTests : IDisposable
{
    private const string Address = "https://services.example/media";

    private readonly SdkWorld _world = new();
    private readonly List<string> _heard = [];

    /// <summary>
    /// Runs before every case. The description says preschool throughout, so differences in file
    /// name between cases come from the player's subject.
    /// </summary>
    public MediaFileTests() =>
        Sdk.CachedAssetBundle(
            new()
            {
                Language = "en",
                Subject = "preschool",
                EventType = "sounds",
                Version = 3,
            }
        );

    private BrindleDLLManager Sdk => _world.Sdk;

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// The name is language, subject, event type and version, with the subject put in only for
    /// preschool: `en` + `sounds` + `3` for math. The two-byte sound cannot be decoded and is left
    /// out, giving "voices: 0", but the bundle itself is still delivered.
    /// </summary>
    [Theory]
    [InlineData("math", "ensounds3")]
    [InlineData("preschool", "enpreschoolsounds3")]
    public void A_downloaded_bundle_is_kept_and_loaded_without_its_damaged_sounds(string subject, string name)
    {
        Sdk.UpdatePlayerObject(new Player40 { Subject = subject });
        Download(new Bundle("voices") { Sounds = { ["damaged"] = [1, 2] } }.ToBytes());

        Assert.Equal(["voices: 0"], _heard);
        Assert.True(Sdk.CheckSoundAssetsAvailable());
        Assert.Equal($"{DataFolder.Root}/BrindelAssetsBundle/VoiceOver/{name}", Sdk.GetSoundAssetPersistandPath());

        Sdk.DeletePreviousSoundAssets();
        Assert.False(Sdk.UpdatedVoiceOverPathExist());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_bundle_that_cannot_be_written_or_read_is_an_error_and_not_there_next_time(bool isFolderBlocked)
    {
        if (isFolderBlocked)
        {
            // A plain file under the folder's name keeps the folder from being created, so writing
            // fails. The other case writes bytes that are no bundle, so reading fails.
            File.WriteAllText(DataFolder.PathOf("BrindelAssetsBundle"), "");
        }

        Download(isFolderBlocked ? new Bundle("voices").ToBytes() : [1, 2, 3]);

        Assert.Equal(["error"], _heard);
        Assert.False(Sdk.CheckSoundAssetsAvailable());
    }

    /// <summary>
    /// The old place is the root of the data folder. The file is moved only if the new folder
    /// already exists and the player's subject is math. Otherwise it stays, still counts as
    /// available, and is reported as a previous version.
    /// </summary>
    [Theory]
    [InlineData("math", "ensounds3", true, true)]
    [InlineData("math", "ensounds3", false, false)]
    [InlineData("preschool", "enpreschoolsounds3", true, false)]
    public void A_bundle_in_the_old_place_is_moved_or_used_where_it_lies(
        string subject,
        string name,
        bool hasFolder,
        bool isMoved
    )
    {
        Sdk.UpdatePlayerObject(new Player40 { Subject = subject });
        File.WriteAllText(DataFolder.PathOf(name), "");
        if (hasFolder)
        {
            Directory.CreateDirectory(Sdk.NewVoiceOverAssetsBundlePath());
        }

        Assert.True(Sdk.CheckSoundAssetsAvailable());
        Assert.Equal(isMoved, Sdk.GetSoundAssetPersistandPath().Contains("VoiceOver"));
        Assert.Equal(!isMoved, Sdk.CheckForPreviousVersion("sounds"));
    }

    [Fact]
    public void A_new_version_of_the_splash_video_is_a_new_file()
    {
        _world.Web.Answer(Address, "film");
        // Must come before the download, since the storage path is built from the cached language
        // and version: `Splash/English3.mp4`.
        Sdk.CachedVideoSplash(new() { Language = "English", Version = 3 });
        Sdk.DownloadMediaViaUrl(Address, Sdk.SplashVideoLocalStoragePath(), null, Assert.Fail);
        _world.Step(2);
        Assert.Equal("film", File.ReadAllText(DataFolder.PathOf("Splash/English3.mp4")));
        Assert.True(Sdk.CheckSplashVideoAvailable());

        Sdk.CachedVideoSplash(new() { Language = "English", Version = 4 });
        // `English3.mp4` is still on disk, but the path now asked for ends in `English4.mp4`.
        Assert.False(Sdk.CheckSplashVideoAvailable());
        Sdk.DeletePreviousVideoFile();
        Assert.False(Directory.Exists(DataFolder.PathOf("Splash")));
    }

    private void Download(byte[] bytes)
    {
        _world.Web.Answer(Address, _ => new WebAnswer(200, bytes));
        // The path is left empty for a bundle, unlike for the video, and the SDK picks the place
        // itself. Exactly one of the two callbacks is expected, so `_heard` ends with one entry.
        Sdk.DownloadMediaViaUrl(
            Address,
            "",
            loaded => _heard.Add($"{loaded.Name}: {loaded.Clips.Count}"),
            _ => _heard.Add("error")
        );
        _world.Step(5);
    }
}
