/*
 * Checks the pieces of the game's shell that react to the device, to launch links and to stored
 * play data. Most tests set up static state such as the link, locale or preferences, add the
 * component to a fresh node, and read what it made of them. Some components answer as soon as they
 * are added, while others need a frame or a longer run first, so the order of setting, adding and
 * stepping matters.
 */
namespace Marrowvale.Learning.Tests.Shell;

public sealed class LaunchTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData("game://open?from=mail&scene=witchhouse", true, 2)]
    [InlineData("game://open?scene=oakhollow&scene=halloweenmarket?x", true, 8)]
    [InlineData("game://open?scene=WitchHouse", false, 0)]
    [InlineData("game://open?scene", false, 0)]
    [InlineData("game://open", false, 0)]
    public void A_launch_link_names_an_island(string link, bool active, int index)
    {
        // The link must be set before the reader is added, since no frame runs between adding it
        // and reading its answer.
        Launch.Link = link;
        var reader = new Node().Add<GamePlayDeepLink>();
        Assert.Equal((active, index), (reader.gameDeepLinkActivated, reader.sceneIndex));
    }

    /// <summary>
    /// A language without support falls back to EN_US, but the locale that is sent keeps the real
    /// one. With no region, "fr" leaves the bare dash in "FR-".
    /// </summary>
    [Theory]
    [InlineData("en-GB", "EN-GB", DeviceLanguage.EN_US)]
    [InlineData("sv-SE", "SV-SE", DeviceLanguage.SV)]
    [InlineData("fr", "FR-", DeviceLanguage.EN_US)]
    public void The_locale_gives_the_language(string locale, string sent, DeviceLanguage language)
    {
        Device.Locale = locale;
        Assert.Equal(language, new Node().Add<DetectDeviceLanguage>().deviceCurrLanguage);
        Assert.Equal(sent, BrindleConstants.LOCALE_WITHOUT_FALLBACK);
    }

    [Fact]
    public void The_game_is_muted_and_its_button_hidden_while_the_learning_layer_is_on()
    {
        var node = new Node();
        var button = new Node();
        var flag = node.Add<BrindleUI>();
        var source = node.Add<SoundSource>();
        node.Add<MuteAudio>();
        node.Add(() => new BrindleGUIHandler { gui = button });
        // Covers, uncovers and covers again, so that both changes are seen; the step lets the
        // components notice the flag.
        foreach (var covered in (bool[])[true, false, true])
        {
            flag.Toggle(covered);
            _world.Step();
            Assert.Equal((covered, covered, !covered), (source.Muted, source.Paused, button.IsActive));
        }
    }

    [Fact]
    public void A_dynamic_link_is_kept_in_quarters_and_gains_the_user()
    {
        var link = new Node().Add<BrindleFirebase>();
        // Nine characters give quarters of 9 / 4 = 2, so "ab" to "gh" are kept and the "i" left
        // over is not.
        link.fullurl = "abcdefghi";
        link.nameValue = BrindleFirebase.GetNameValue("https://a.example=1&campaign=spring");
        Catalog.Add(BrindleSettings.ResourcePath, () => new BrindleSettings());
        var root = new Node();
        _ = new Node("MenuPanels", root);
        new Node("Controller", root).Add(() => new Learning.Shell.BrindleSetupController { Enabled = false });

        link.OnDynamicLink(null, EventArgs.Empty);
        _world.Run(2.1f);
        link.SendDynamicLinkData("7");
        Assert.Equal(["https://a.example", "spring", "ab", "cd", "ef", "gh", "", "7"], link.dynamicLinkData.Values);
    }

    [Theory]
    [InlineData(8, 15, true)]
    [InlineData(7, 15, false)]
    [InlineData(8, 14, false)]
    [InlineData(null, 15, false)]
    public void The_older_review_panel_needs_many_plays_and_more_than_a_week_away(int? daysAway, int plays, bool shown)
    {
        var panel = new Node("ReviewPanel", new Node());
        // Hidden first, so that only the review can have made it active.
        panel.SetActive(false);
        var review = panel.Parent!.Add<BrindleReview>();
        BrindlePlayerPrefs.SavePrefs("BrindleTimesPlayed", plays);
        // With no stored day the panel must stay hidden, however many plays there are.
        if (daysAway is { } days)
        {
            // The day is stored as the text of a file time at midnight. Eight days back is enough
            // and seven is not, just as 15 plays are enough and 14 are not.
            BrindlePlayerPrefs.SavePrefs("BrindleLastPlayLong", $"{Clock.Now.Date.AddDays(-days).ToFileTime()}");
        }

        _world.Step();
        review.OnPause(false);
        Assert.Equal(shown, panel.IsActive);
    }

    /// <summary>
    /// An address without "@" counts as version 1, but one with an unreadable version as 0.
    /// </summary>
    [Theory]
    [InlineData("a.png@7", 7)]
    [InlineData("a.png", 1)]
    [InlineData("a.png@x", 0)]
    public void An_address_carries_its_version(string address, int version) =>
        Assert.Equal(version, ImageDownloader.GetVersion(address));

    [Fact]
    public void A_clip_is_never_read_from_a_local_path()
    {
        var answers = 0;
        new Node()
            .Add<BrindleVideoDetails>()
            .StartRoutine(AudioUtility.DownloadAudioClip("file:///etc/hostname", _ => answers++));
        _world.Step(3);
        // Neither the callback nor the web is called, so a caller gets no sign that the path was
        // refused.
        Assert.Equal((0, 0), (answers, _world.Web.Calls.Count));
    }
}
