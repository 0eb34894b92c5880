/*
 * Opens the tracing page in an installed browser and stands in for the game around it.
 * InitializeAsync fetches the progression from the test server and launches the browser; Open then
 * gives a test a fresh page and must come before Call, NextMessage or Drag. The page speaks by
 * navigating to addresses, which are intercepted and put in a channel that NextMessage reads. The
 * game speaks through Call, which runs a function of the page.
 */
using System.Text.Json;
using System.Threading.Channels;
using PuppeteerSharp;

namespace Marrowvale.Services.Tests.Support;

/// <summary>The tracing page in a real headless browser, with this class playing the game's side.</summary>
public sealed class TracingBrowser : IAsyncLifetime
{
    private const string Scheme = "brindlewebview://";

    private static readonly string[] Browsers = ["chromium", "chromium-browser", "google-chrome", "microsoft-edge"];

    private readonly TestServer _server = new();
    private Channel<string> _messages = Channel.CreateUnbounded<string>();
    private IBrowser _browser = null!;
    private JsonNode _progression = null!;

    public IPage Page { get; private set; } = null!;

    public async Task InitializeAsync()
    {
        var family = await _server.NewFamily();
        _progression = await _server.Json(
            $"POST {TestServer.Product}/v1/tracing/progression",
            new { playerID = family.Player },
            family.Token
        );
        // Folders are searched in PATH order; the order of the names decides only within one
        // folder.
        var installed = Environment
            .GetEnvironmentVariable("PATH")!
            .Split(Path.PathSeparator)
            .SelectMany(folder => Browsers.Select(name => Path.Combine(folder, name)))
            .FirstOrDefault(File.Exists);
        _browser = await Puppeteer.LaunchAsync(
            new LaunchOptions
            {
                ExecutablePath =
                    installed
                    ?? throw new InvalidOperationException("The tracing tests need Chromium, Chrome or Edge."),
                Args = ["--no-sandbox", "--mute-audio"],
                DefaultViewport = new ViewPortOptions { Width = 1280, Height = 720 },
            }
        );
    }

    public async Task DisposeAsync()
    {
        await _browser.DisposeAsync();
        _server.Dispose();
    }

    public async Task Open(bool fromBalloon = false)
    {
        // Page is null until the first Open, despite its declared type.
        await (Page?.CloseAsync() ?? Task.CompletedTask);
        // The handlers capture this local and not the field, so a late message from a closed page
        // lands in its old channel and cannot reach the next test.
        var messages = _messages = Channel.CreateUnbounded<string>();
        Page = await _browser.NewPageAsync();
        // Script errors join the queue, so a test waiting for a message fails with the error's
        // text.
        Page.PageError += (_, error) => messages.Writer.TryWrite($"Error {error.Message}");
        // This function and the script below must be in place before GoToAsync, or messages sent
        // during loading would be missed.
        await Page.ExposeFunctionAsync("toGame", (string url) => messages.Writer.TryWrite(url.Replace(Scheme, "")));
        // As the game's web view does; left alone, the browser would block the page with a question about the scheme.
        await Page.EvaluateExpressionOnNewDocumentAsync(
            "navigation.addEventListener('navigate', event => { event.preventDefault(); toGame(event.destination.url); })"
        );
        await Page.GoToAsync($"{_server.Services.Root}/tracing_letters_numbers/landscape/index.html");
        await Call("TracingMainScreen", fromBalloon);
        Assert.Equal("BrindleTracingPageLanded", await NextMessage());
    }

    public Task Call(string receiver, bool balloonClicked)
    {
        var payload = new
        {
            Title = "What shall we learn today?",
            LangCode = "en",
            MascotName = "Duck",
            Subjects = new[] { "ABC", "123" },
            balloonClicked,
            GameData = _progression,
        };
        return Page.EvaluateExpressionAsync($"{receiver}({JsonSerializer.Serialize(payload)});");
    }

    /// <summary>Analytics are passed over.</summary>
    public async Task<string> NextMessage()
    {
        var message = await _messages.Reader.ReadAsync().AsTask().WaitAsync(TimeSpan.FromSeconds(30));
        // A skipped message starts a new wait, so the 30 seconds apply to one message at a time.
        return message.StartsWith("SendAnalytics?EventName=") ? await NextMessage() : message;
    }

    /// <summary>Drags the mouse through points given in the glyph's own units, as x, y, x, y…</summary>
    public async Task Drag(params double[] glyphPoints)
    {
        // Chunk pairs the numbers, so 0, 0, 3, 40 is (0, 0) then (3, 40); the matrix turns glyph
        // units into the pixels the mouse needs.
        var points = await Page.EvaluateFunctionAsync<decimal[][]>(
            "points => points.map(([x, y]) => new DOMPoint(x, y).matrixTransform(byId('paper').getScreenCTM())).map(p => [p.x, p.y])",
            [glyphPoints.Chunk(2).ToArray()]
        );
        await Page.Mouse.MoveAsync(points[0][0], points[0][1]);
        await Page.Mouse.DownAsync();
        foreach (var point in points.Skip(1))
        {
            await Page.Mouse.MoveAsync(point[0], point[1]);
        }
        await Page.Mouse.UpAsync();
    }
}
