/*
 * Checks the page of other games: how it is fetched, stored and shown, and that its links wait for
 * the gate. One test runs against started services and goes in from the title; the others use
 * Open, which sets a canned answer and calls OpenStore directly. Offer wraps a single entry in an
 * otherwise valid answer, so that the entry alone decides the outcome. AssertUnfilled describes a
 * page that got nothing.
 */
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Playthroughs.Around.Menus;

public sealed class MoreGamesTests : IDisposable
{
    private const string Description = "/MoreAppsV2";

    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_page_fills_from_the_services_once_and_every_link_is_behind_the_gate()
    {
        using var services = _world.StartServices();
        _world.StartOnTitle();
        Assert.False(_world.CanTapUi("MoreAppsIcon"));
        OpenFromTitle();
        Assert.DoesNotContain(_world.ShownTexts(), text => text.Contains("???"));
        Assert.Empty(_world.ClippedTexts());

        string[] links =
        [
            "Banner/Frame",
            "Banner/Icon",
            "Bubblewick Bay/Icon",
            "Bubblewick Bay/Open",
            "Rate",
            "Website",
        ];
        // The index doubles as the number of addresses opened so far. At index 2, two are open
        // before the gate is passed, and the new one is then found at position 2.
        foreach (var (opened, link) in links.Index())
        {
            _world.ScrollUiTo(link);
            _world.TapUi(link);
            Assert.Equal(opened, _world.OpenedAddresses.Count);
            _world.PassGate();
            Assert.StartsWith(services.Root, _world.OpenedAddresses[opened]);
        }

        _world.Press(Key.Escape);
        _world.Run(2.5f);
        Assert.True(_world.CanTapUi("Play"));

        _world.Restart();
        // With the recorded calls cleared, the filled page after the restart can only come from
        // what was stored in the first run.
        _world.Web.Calls.Clear();
        _world.StartOnTitle();
        OpenFromTitle();
        Assert.True(_world.ShowsUi("Bubblewick Bay/Open"));
        Assert.Empty(_world.Web.Calls);
    }

    [Theory]
    [InlineData(500, "{}")]
    [InlineData(200, "")]
    [InlineData(200, "<html>")]
    public void A_failing_server_is_tried_three_times_and_nothing_is_stored(int status, string body)
    {
        Open(body, status);
        _world.Run(2.5f);
        // Just one request has gone out after 2.5 seconds, so the retries are spaced out and do
        // not follow at once.
        Assert.Single(_world.Web.Calls);

        _world.Run(10);
        Assert.Equal(3, _world.Web.Calls.Count);
        AssertUnfilled();
    }

    /// <summary>
    /// A name that climbs out of its folder comes with a good picture, so only the name can stop
    /// it. In the other cases "@" is not Base64, which leaves the address as the icon's source: one
    /// is a local file, the other answers with plain text.
    /// </summary>
    [Theory]
    [InlineData("../../Escaped", true, "")]
    [InlineData("Game", false, "file:///etc/passwd")]
    [InlineData("Game", false, "http://127.0.0.1:9/not-a-picture")]
    public void A_hostile_entry_ends_the_download(string name, bool embedded, string url)
    {
        _world.Web.Answer("not-a-picture", "hello");
        Open(
            Offer(
                new()
                {
                    Name = name,
                    IconBinary = embedded ? Picture() : "@",
                    IconUrl = url,
                }
            )
        );
        _world.Run(8);
        AssertUnfilled();
        Assert.Empty(Directory.GetFiles(_world.DataFolder, "Escaped*", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_videos_id_cannot_change_the_address_around_it()
    {
        Open(
            Offer(
                new()
                {
                    Name = "Game",
                    IconBinary = Picture(),
                    VideoUrl = "a&next=b",
                }
            )
        );
        _world.Run(2);
        _world.TapUi("Game/Video");
        _world.PassGate();
        // Escaping turns "&" into %26 and "=" into %3D, so the whole id stays the value of v and
        // adds no parameter of its own.
        Assert.EndsWith("?v=a%26next%3Db", Assert.Single(_world.OpenedAddresses));
        Assert.StartsWith("text=", Assert.Single(_world.Web.Calls).BodyText);
    }

    private static string Picture()
    {
        // One opaque pixel is enough for a real PNG that can be decoded.
        var pixel = new PixelTexture(1, 1);
        pixel.Update([9, 9, 9, 255], 1, 1);
        return Convert.ToBase64String(pixel.ToPng());
    }

    private static string Offer(MoreAppsOtherApps entry) =>
        RecordJson.Write(
            new MoreAppsInfo
            {
                MainBannerImageBinary = Picture(),
                MainBannerIconBinary = Picture(),
                AppList = [entry],
            }
        );

    private void Open(string answer, int status = 200)
    {
        Launch.ServicesRoot = "http://127.0.0.1:9";
        // The answer is in place before the game starts, so that even the first request meets it.
        _world.Web.Answer(Description, answer, status);
        _world.StartGame();
        MoreApps.Instance.OpenStore();
    }

    private void OpenFromTitle()
    {
        // The icon cannot be tapped until it has been initialized, and then needs time to appear.
        MoreAppsIcon.m_Instance!.Initialize();
        _world.Run(2);
        _world.TapUi("MoreAppsIcon");
        _world.Run(2);
    }

    private void AssertUnfilled()
    {
        Assert.True(_world.ShowsUi("Preloader/Spinner"));
        Assert.False(StoredSettings.Game.Has("MoreAppsInfo") || StoredSettings.Game.Has("MoreAppsVersion"));
        // Back comes last because it leaves the page, and it must work even while the spinner is
        // turning.
        _world.TapUi("Back");
    }
}
