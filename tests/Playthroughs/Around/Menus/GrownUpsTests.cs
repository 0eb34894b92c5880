/*
 * Checks what a child can and cannot reach from the title: the parents' page, the store and web
 * pages behind the KidLock gate, the question before leaving, and the request for a rating. The
 * constructor points the services at a local root and starts the title, so each test begins there
 * with a fresh world. PassGate answers the gate's question, Escape gives it up, and
 * OpenedAddresses records which pages would have been opened. AssertReadable is run on the screens
 * along the way.
 */
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Playthroughs.Around.Menus;

public sealed class GrownUpsTests : IDisposable
{
    private const string Site = "http://127.0.0.1:9";

    private readonly TestWorld _world = new();

    public GrownUpsTests()
    {
        // The root is set before the game starts, so that the page addresses compared in the tests
        // are built from it.
        Launch.ServicesRoot = Site;
        _world.StartOnTitle();
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Escape_closes_one_layer_at_a_time_and_then_offers_to_leave()
    {
        _world.TapUi("GrownUpsIcon");
        _world.PassGate();
        // The gate was passed to open the parents' page; asking for the update page raises it
        // again, so two layers now stand open at once.
        UpdateChecker.Instance.OpenPage();
        Assert.Equal((true, true, false), Layers());

        // Each row is the state after one more Escape: first the parents' page goes, then the
        // gate, and with nothing left to close the leave window comes, goes and comes again.
        foreach (
            var expected in new[]
            {
                (false, true, false),
                (false, false, false),
                (false, false, true),
                (false, false, false),
                (false, false, true),
            }
        )
        {
            _world.Press(Key.Escape);
            Assert.Equal(expected, Layers());
        }

        _world.Run(2);
        AssertReadable();
        _world.TapUi("Stay");
        Assert.False(GameLoop.IsQuitRequested);
        _world.Press(Key.Escape);
        _world.Run(0.5f);
        _world.TapUi("Leave");
        Assert.True(GameLoop.IsQuitRequested);
        // The gate for the update page was dismissed by Escape, so that page must not have been
        // opened.
        Assert.Empty(_world.OpenedAddresses);

        static (bool, bool, bool) Layers() =>
            (GrownUps.Instance.IsOpened(), KidLock.Instance.IsOpened(), BackWindow.Instance.IsOpened());
    }

    [Theory]
    [InlineData("GrownUpsIcon")]
    [InlineData("Xmas")]
    public void Once_something_comes_over_the_title_its_other_buttons_are_dead(string button)
    {
        // The point is taken while the button is still free, because the later taps must land on
        // that spot whatever covers it.
        var play = _world.PointOn(_world.FindUi("PlayHolder/Play"));
        _world.TapUi(button);
        for (var taps = 0; taps < 8; taps++)
        {
            _world.Tap(play);
            Assert.IsType<IntroState>(StateManager.Current);
        }

        if (button == "Xmas")
        {
            // The gift starts an island, so there is no title to return to; only the parents' case
            // goes on to check that Play works again.
            _world.RunUntil(() => StateManager.Current is GamePlayState);
            return;
        }
        _world.Press(Key.Escape);
        _world.Run(1);
        _world.Tap(play);
        Assert.IsType<MapStateFromIntro>(StateManager.Current);
    }

    [Fact]
    public void A_wrong_pair_keeps_the_gate_shut_and_the_question_the_same()
    {
        var shown = 0;
        var denied = 0;
        KidLock.Instance.SetDialogShowDelegate(() => shown++);
        KidLock.Instance.SetAccessDeniedDelegate(() => denied++);
        _world.TapUi("GrownUpsIcon");
        _world.Run(1);
        AssertReadable();
        var texts = _world.ShownTexts();
        // Tapping each digit twice gives nine pairs, 1-1 to 9-9. Each must be refused with a
        // sound, while the question on show does not change.
        for (var digit = 1; digit <= 9; digit++)
        {
            _world.TapUi($"Panel/{digit}");
            _world.TapUi($"Panel/{digit}");
        }

        Assert.Equal(texts, _world.ShownTexts());
        Assert.Equal(9, _world.Sounds.Played.Count(MountainSounds.KidLockDenied.Equals));
        Assert.False(_world.CanTapUi("Play"));

        _world.Tap(new(40, 540));
        _world.Run(1);
        KidLock.Instance.Close();
        // Nine refused pairs and two ways of closing still add up to one call of the denied
        // delegate: it counts the visit to the gate, not the single wrong answers.
        Assert.Equal((1, 1, false), (shown, denied, GrownUps.Instance.IsOpened()));
        Assert.True(_world.CanTapUi("Play"));
    }

    [Fact]
    public void The_parents_page_switches_the_music_and_leads_to_the_studio()
    {
        // Going to the map and back first means the page is tested on a title that has been
        // returned to, not only on a freshly started one.
        _world.TapUi("Play");
        _world.WaitForMap();
        _world.TapUi("Home");
        _world.Run(3);
        OpenPage();
        AssertReadable();
        Assert.False(_world.ShowsUi("Play") || _world.ShowsUi("ButtonCameraToggle") || _world.ShowsUi("Facebook"));
        _world.TapUi("ButtonMusicToggle");
        _world.ScrollUiTo("Footer/Footer");
        _world.TapUi("SlideContent/Footer/Footer");
        Assert.Equal([Site + "/pages/studio"], _world.OpenedAddresses);

        _world.TapUi("Back");
        _world.Run(3);
        // The switch has to outlast the page: the title stays silent after Back, and once it is on
        // again the map's music plays too.
        Assert.False(_world.Sounds.IsAudible("Music_Title"));

        OpenPage();
        _world.ScrollUiTo("ButtonMusicToggle");
        Assert.False(_world.ShowsUi("Knob/On"));
        _world.TapUi("ButtonMusicToggle");
        _world.Run(0.5f);
        Assert.True(_world.ShowsUi("Knob/On"));
        _world.TapUi("Back");
        _world.Run(2);
        Assert.True(_world.Sounds.IsAudible("Music_Title"));
        _world.TapUi("Play");
        _world.WaitForMap();
        Assert.True(_world.Sounds.IsAudible("Music_Map"));

        void OpenPage()
        {
            _world.TapUi("GrownUpsIcon");
            _world.PassGate();
            _world.Run(1);
        }
    }

    [Fact]
    public void A_Spanish_family_reads_everything_in_Spanish_and_passes_the_gate()
    {
        var texts = RecordJson.Read<LanguageData2>(Catalog.LoadText(LanguageManager.MainTable)!).Languages;
        // Checking the whole table finds an empty Spanish entry even if its text is not on a
        // screen visited below.
        Assert.DoesNotContain(texts, text => text.Spanish == "");

        // The constructor has already started the title in the earlier locale, so the game is
        // restarted for the new one to be read.
        _world.Restart();
        Device.Locale = "es-MX";
        _world.StartOnTitle();
        _world.TapUi("GrownUpsIcon");
        _world.Run(1);
        AssertReadable();
        // The gate's question joins its parts with the Spanish word for "and".
        Assert.Contains(_world.ShownTexts(), text => text.Contains(" y "));
        _world.PassGate();
        AssertReadable();
        Assert.True(GrownUps.Instance.IsOpened());
    }

    [Theory]
    [InlineData("Update")]
    [InlineData("Rate it")]
    public void The_store_opens_only_through_the_gate(string button)
    {
        foreach (var answered in new[] { false, true })
        {
            ((IntroState)StateManager.Current!).ShowCheckUpdates(true);
            if (button != "Update")
            {
                _world.ShowRatingPanel();
            }

            AssertReadable();
            _world.TapUi(button);
            // In the second round this also proves that the first, given up with Escape, opened
            // nothing.
            Assert.Empty(_world.OpenedAddresses);
            (answered ? _world.PassGate : (Action)(() => _world.Press(Key.Escape)))();
            // Takes the rating panel away so that the next round starts from a plain title.
            GuiTemplatesManager.Instance.UnSet("RateAndReview");
            _world.Run(1);
        }

        Assert.Equal([Site + "/pages/store"], _world.OpenedAddresses);
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("mailto:someone@example.org")]
    [InlineData("/bin/sh")]
    [InlineData("")]
    public void Only_web_addresses_are_opened(string address)
    {
        App.OpenURL(address);
        Assert.Empty(_world.OpenedAddresses);
    }

    [Fact]
    public void A_rating_is_asked_for_after_a_while_on_four_days_at_most()
    {
        var rating = RateAndReviewManager.Instance;
        _world.Now = new DateTime(2030, 3, 5, 12, 0, 0);
        rating.Initialize();
        Assert.False(rating.CanShowRate());

        // Lowering the waiting time to 1 lets the first request through at once; before that
        // CanShowRate refused it.
        rating.m_TimeWhenShowRate = 1;
        rating.DoRate();
        _world.PassGate();
        Assert.Single(_world.Logged, entry => entry.Message == "Try review");

        // The gate being open tells that a rating was asked for. After the first request on 5
        // March, the same day and 5 April, 31 days on, are refused; 6, 7 and 8 April are accepted,
        // which makes four days, and 9 April is one too many.
        var asked = new[] { (3, 5), (4, 5), (4, 6), (4, 7), (4, 8), (4, 9) }.Select(day =>
        {
            _world.Now = new DateTime(2030, day.Item1, day.Item2, 12, 0, 0);
            rating.DoRate();
            var opened = KidLock.Instance.IsOpened();
            KidLock.Instance.Close();
            return opened;
        });
        // Select is lazy, so the clock moves and the requests are made only here, in order.
        // Enumerating it a second time would ask again.
        Assert.Equal([false, false, true, true, true, false], asked.ToArray());
    }

    private void AssertReadable()
    {
        // Text counts as unreadable when it is cut off, or when it shows "???" or an underscore,
        // neither of which belongs in a sentence for the family.
        Assert.Empty(_world.ClippedTexts());
        Assert.DoesNotContain(_world.ShownTexts(), text => text.Contains("???") || text.Contains('_'));
    }
}
