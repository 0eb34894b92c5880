/*
 * Checks how downloaded pictures, sound bundles, sprite sheets and documents are stored, renewed
 * and kept apart from saves and settings. A scripted host serves PNGs whose width tells one served
 * picture from another, and counting the calls to it shows whether a picture came from the network
 * or the disk. Downloads finish only as frames pass, so tests step the play or wait for the queue
 * to be idle before they look at results.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Shell;

public sealed class DownloadTests : IDisposable
{
    private const string Host = "https://pictures.example/";

    private readonly LearningPlaytest _play = SignedIn();
    /// <summary>
    /// Read afresh at each request, so a change affects later downloads but not pictures already on
    /// disk.
    /// </summary>
    private int _servedWidth = 3;

    public DownloadTests() =>
        _play.Web.Answer(Host, _ => new WebAnswer(200, new PixelTexture(_servedWidth, 2).ToPng()));

    private static BrindleDownloadHandler Downloads => BrindleDownloadHandler.instance;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void A_picture_is_fetched_twice_then_read_from_disk_until_its_version_changes()
    {
        // The first two requests reach the host and the third is answered from disk, which makes
        // two calls for three pictures.
        Assert.Equal([3, 3, 3], [Width("cat.png"), Width("cat.png"), Width("cat.png")]);
        Assert.Equal(2, _play.CallsTo(Host));

        _servedWidth = 5;
        // A new version is fetched once and then read from disk, so the count rises from 2 to 3
        // only.
        Assert.Equal([5, 5], [Width("cat.png", version: 2), Width("cat.png", version: 2)]);
        Assert.Equal(3, _play.CallsTo(Host));

        // The damaged file yields no picture on the first request, but it must not block the name:
        // the next request gets the served picture again.
        File.WriteAllText(DataFolder.PathOf("cat.png"), "damaged");
        Assert.Equal([0, 5], [Width("cat.png", version: 2), Width("cat.png", version: 2)]);
    }

    [Theory]
    [InlineData("COM_FREQ")]
    [InlineData("keychain-Save_Castle.dat")]
    [InlineData("..")]
    public void An_address_cannot_name_a_save_or_a_setting(string segment)
    {
        // The setting is stored under the very name the address ends in. The download must
        // succeed, leave the 7 untouched and create no file of that name in the data folder.
        BrindlePlayerPrefs.SavePrefs(segment, 7);
        Assert.Equal([3, 3], [Width(segment), Width(segment)]);
        Assert.Equal(7, BrindlePlayerPrefs.GetIntPrefs(segment));
        Assert.False(File.Exists(Path.Combine(_play.DataFolder, segment)));
    }

    [Fact]
    public void The_queue_goes_on_in_order_after_a_picture_that_hangs_or_lies_outside_the_data_folder()
    {
        var outside = Path.GetTempFileName();
        // A valid picture, so that its failure can only come from where it lies and not from what
        // it holds.
        File.WriteAllBytes(outside, new PixelTexture(1, 1).ToPng());
        _play.Break("slow.png", Fault.Hang);
        List<string> outcomes = [];
        foreach (var address in (string[])[Host + "slow.png", outside, Host + "good.png"])
        {
            Downloads.LoadImage(address, 1, _ => outcomes.Add("shown"), () => outcomes.Add("failed"));
        }

        // The wait has to outlast the hanging request, since the two after it are served only once
        // it has given up.
        _play.RunUntil(() => Downloads.IsIdle, 40);
        File.Delete(outside);
        Assert.Equal(["failed", "failed", "shown"], outcomes);
    }

    [Fact]
    public void A_sounds_bundle_is_marked_as_stored_only_once_it_is()
    {
        // Neither missing bytes nor a name that climbs out of the folder may set the key that
        // marks the bundle as stored.
        Offer("voices", bytes: null);
        Offer("/../voices", [1]);
        Assert.False(BrindlePlayerPrefs.HasKey("engrade0"));

        Offer("voices", [1]);
        // Once the mark is set a later offer is ignored, so the file still holds 1 and not 2.
        Offer("voices", [2]);
        Assert.Equal([1], File.ReadAllBytes(DataFolder.PathOf("envoices0")));

        void Offer(string name, byte[]? bytes)
        {
            LearningPlaytest.Shell.FinishedDownloadingAssetBundle(
                new Bundle(name),
                SetupInterface.AssetBundleType.Sounds,
                bytes
            );
            // Storing takes some frames, so a check straight after the call would come too early.
            _play.Step(3);
        }
    }

    [Fact]
    public void A_downloaded_sheet_replaces_the_one_of_its_name()
    {
        // Only a sheet registered in the catalog can be replaced. The picture named Unknown has no
        // sheet, and it must not stop Test from getting its 8 pixel wide texture.
        var sheet = new InlineSheet("Brindle/Test");
        Catalog.Add(InlineSheet.Folder + sheet.Name, () => sheet);
        var picture = new PixelTexture(8, 8).ToPng();
        var bundle = new Bundle("sheets") { Pictures = { ["Unknown"] = picture, ["Test"] = picture } };
        LearningPlaytest.Shell.FinishedDownloadingAssetBundle(
            bundle,
            SetupInterface.AssetBundleType.SpriteSheets,
            null
        );
        _play.Step(3);
        Assert.Equal(8, sheet.Texture?.Width);
    }

    [Fact]
    public void A_stored_document_is_replaced_only_by_another_version()
    {
        List<string?> ids = [];
        // Document b has the same version as the stored a, so a is handed out again; c has another
        // version and replaces it.
        foreach (var (id, version) in new[] { ("a", 1), ("b", 1), ("c", 2) })
        {
            Downloads.GetJsonData<ScreenObj>(
                "screens",
                document => ids.Add(document.id),
                verifyVersion: true,
                autoFetch: false,
                $$"""{"id":"{{id}}","version":{{version}}}"""
            );
            _play.Step(2);
        }

        // With no network the home screens must still deliver a document, the one with the id
        // games.
        Network.ForcedReachability = false;
        Downloads.LoadHomeScreensData(document => ids.Add(document.id));
        _play.Step(2);
        Assert.Equal(["a", "a", "c", "games"], ids);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_flags_come_down_with_their_pictures_or_without(bool picturesFail)
    {
        // The fault has to be in place before FetchData asks for the pictures.
        if (picturesFail)
        {
            _play.Break("/media/", Fault.ServerError);
        }

        var picker = _play.ShowUi(FlagRow).GetBelow<BrindleLangFlags>()!;
        picker.FetchData();
        _play.RunUntil(() => !_play.OverlayIsUp, 5);
        var flags = picker.cachedIcons.ConvertAll(icon => icon.Get<FlagIcon>()!);
        Assert.Equal([true, false], flags.Select(flag => flag.tickImage.Node.IsActive));
        Assert.Equal(picturesFail, picker.currentFlag!.Sprite is null);

        // SetLang only picks the flag; SaveBtn puts its sprite on the current flag. With failed
        // pictures both sprites are null, and the comparison still holds.
        flags[1].SetLang();
        picker.SaveBtn();
        Assert.Same(flags[1].flagSprite, picker.currentFlag.Sprite);
        Assert.Equal("en", SdkGameManager.Instance.ConvertedLang());
    }

    private static Node FlagRow()
    {
        var root = Ui.Screen("Flags");
        // Hidden because it is only the template from which the picker makes its icons; the icons
        // it made are found in cachedIcons.
        var flag = root.AddImage("Flag").Hidden();
        flag.Node.Add(() => new FlagIcon { flagImage = flag, tickImage = flag.AddImage("Tick") });
        var row = root.AddRow("Row").Node;
        root.Add(() =>
            new BrindleLangFlags
            {
                parentGO = row,
                parentTransform = row,
                flagTemplate = flag.Node,
                currentFlag = root.AddImage("Current"),
            }
        );
        return root;
    }

    // 0 when no picture came.
    private int Width(string name, int version = 1)
    {
        var width = 0;
        // No failure callback is passed, so a failed download leaves the width at 0. Waiting for
        // the idle queue lets the method return its result like a plain call.
        Downloads.LoadImage(Host + name, version, texture => width = texture.Width);
        _play.RunUntil(() => Downloads.IsIdle);
        return width;
    }
}
