using System.Diagnostics;
using static Marrowvale.Harness.LoopbackServer;

namespace Marrowvale.Desktop.Tests.Media;

public class WebViewTests
{
    private const string Html = "Content-Type: text/html; charset=utf-8";

    private const string Page = """
        <body style="margin: 0; height: 100vh; background: #00f">
        <script>
          const tell = text => location.href = 'game://' + text;
          onclick = click => tell(`Clicked?x=${click.x}&y=${click.y}&word=${encodeURIComponent('ñ &=')}`);
        </script>
        """;

    private readonly List<string> _events = [];
    private readonly List<WebMessage> _messages = [];

    [Fact]
    public void A_page_runs_scripts_takes_clicks_sends_messages_stays_home_and_survives_a_crash()
    {
        using var world = new MediaWorld();
        using var abroad = new LoopbackServer(_ => Response(200, "abroad", Html));
        using var home = new LoopbackServer(path =>
            path == "/away" ? Response(302, "", $"Location: {abroad.Root}") : Response(200, Page, Html)
        );
        var view = CreateView();
        Assert.Empty(RunningGame.ProcessesUsing(world.DataFolder));

        view.Load(home.Root);
        world.StepUntil(() => _events.Count == 2);
        Assert.Equal(["started", "finished"], _events);
        world.StepUntil(() => Shows(view, "#0000ff"));

        Assert.Equal("0", Run(world, view, "document.body.style.background = '#f00'; tell('One'); tell('Two');"));
        Assert.Equal("1", Run(world, view, "missing();"));
        world.StepUntil(() => Shows(view, "#ff0000") && _messages.Count == 2);
        Assert.Equal(["One", "Two"], _messages.Select(message => message.Path));
        Assert.True(VideoTests.Shows(FrameDrawer.Capture(64, 36).PixelAt(32, 18), "#ff0000"));

        Run(
            world,
            view,
            $"alert('stuck?'); open('{abroad.Root}'); new Image().src = '{abroad.Root}'; location.href = '{abroad.Root}';"
        );
        Run(world, view, "location.href = '/away';");
        world.StepUntil(() => home.Requests.Any(request => request.Contains("/away")));
        world.Tap(new Vec2(300, 1000));
        world.StepUntil(() => _messages.Count == 3);
        Assert.Equal(
            new Dictionary<string, string>
            {
                ["x"] = "300",
                ["y"] = "80",
                ["word"] = "ñ &=",
            },
            _messages[2].Arguments
        );
        Assert.Empty(abroad.Requests);

        view.Reload();
        world.StepUntil(() => Shows(view, "#0000ff") && _events.Count == 4);

        Process
            .GetProcessById(
                RunningGame.ProcessesUsing(world.DataFolder).MinBy(id => Process.GetProcessById(id).StartTime)
            )
            .Kill();
        world.StepUntil(() => _events.Count == 5);
        Assert.Equal("1", Run(world, view, "1"));
        view.Reload();
        world.StepUntil(() => _events.Count == 7);
        Assert.Equal(["failed", "started", "finished"], _events[4..]);
    }

    [Fact]
    public void A_page_that_is_not_there_ends_in_the_error_event()
    {
        using var world = new MediaWorld();
        using var server = new LoopbackServer(_ => Response(404, "<p>Not found</p>", Html));

        AssertFails(world, server.Root);
        AssertFails(world, "file:///etc/passwd");
    }

    [Theory]
    [InlineData("missing", null)]
    [InlineData("crashing", "kill -SEGV $$")]
    [InlineData("hanging", "exec tail -n 0 -f $0")]
    public void A_broken_browser_ends_in_the_error_event(string kind, string? script)
    {
        using var world = new MediaWorld(patienceSeconds: kind == "hanging" ? 1 : 10);
        world.Replace("browser", script);

        AssertFails(world, "http://127.0.0.1:8/");
    }

    [Theory]
    [InlineData("Ada's own browser", true)]
    [InlineData("browser$(true)", false)]
    public void The_browsers_path_is_never_read_as_a_command(string name, bool starts)
    {
        using var world = new MediaWorld();
        world.Replace("browser", $"touch {world.DataFolder}/started");
        File.Copy(DataFolder.PathOf("browser"), DataFolder.PathOf(name));
        LocalConfig.Set("browser", DataFolder.PathOf(name));

        AssertFails(world, "http://127.0.0.1:8/");

        Assert.Equal(starts, File.Exists(DataFolder.PathOf("started")));
    }

    [Fact]
    public void Only_a_page_that_is_seen_gets_the_finger_and_only_its_own_scheme_is_heard()
    {
        using var world = new TestWorld();
        var view = CreateView();
        view.Load("http://127.0.0.1:8/");
        var page = world.Browser.Page!;

        view.Alpha = 0;
        world.Tap(Screen.Center);
        view.Alpha = 1;
        world.FingerDown(new Vec2(5, 500), finger: 1);
        world.FingerMove(new Vec2(5, 530), finger: 1);
        world.Run(1);
        world.Drag(new Vec2(100, 1000), new Vec2(130, 1000), seconds: 0);
        page.Send("other://Ignored");
        page.Send("game://Heard/?a=1+2&b");
        world.Step();
        view.Node.DestroyNow();

        Assert.Equal(
            [
                (PagePointer.Press, 5),
                (PagePointer.Drag, 5),
                (PagePointer.Release, 5),
                (PagePointer.Press, 100),
                (PagePointer.Drag, 130),
                (PagePointer.Release, 130),
            ],
            page.Pointer.Select(step => (step.Action, Maths.RoundToInt(step.Place.X))).Distinct()
        );
        Assert.Equal(
            ("Heard", "1 2", ""),
            (_messages.Single().Path, _messages[0].Arguments["a"], _messages[0].Arguments["b"])
        );
        Assert.True(page.IsClosed);
    }

    internal static WebView CreateFullScreenView()
    {
        var canvas = new Node("Canvas");
        canvas.Add<UiCanvas>();
        canvas.Add<UiEventSystem>();
        var view = new Node("Page", canvas).Add<WebView>();
        view.Rect.Stretch();
        view.Show();
        return view;
    }

    private static bool Shows(WebView view, string colour) =>
        VideoTests.Shows(view.Texture.ColourAt(new Vec2(0.5f, 0.5f)), colour);

    private static string Run(MediaWorld world, WebView view, string script)
    {
        string? code = null;
        view.Run(script, result => code = result);
        Assert.Null(code);
        world.StepUntil(() => code != null);
        return code!;
    }

    private void AssertFails(MediaWorld world, string url)
    {
        _events.Clear();
        var view = CreateView();

        view.Load(url);
        Assert.Empty(_events);
        world.StepUntil(() => _events.Except(["started"]).Any());

        Assert.Equal("1", Run(world, view, "1"));
        Assert.Equal(["failed"], _events.Where(name => name != "started"));
    }

    private WebView CreateView()
    {
        var view = CreateFullScreenView();
        view.AddScheme("game");
        view.Started += () => _events.Add("started");
        view.Finished += () => _events.Add("finished");
        view.Failed += _ => _events.Add("failed");
        view.MessageReceived += _messages.Add;
        return view;
    }
}
