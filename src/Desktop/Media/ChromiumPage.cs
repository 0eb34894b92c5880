/*
 * Drives one browser page without making the game wait. Load, Run and Point queue functions in a
 * channel; RunAsync connects, then carries them out one by one on the session. Results and browser
 * events come back through the news queue, which the game empties with TryTakeNews. Fail and
 * Dispose cancel the shared token, which ends the loop and then the browser.
 */
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using System.Threading.Channels;
using PuppeteerSharp;

namespace Marrowvale.Desktop.Media;

/// <summary>One page in a headless browser of its own, driven over the browser's developer protocol.</summary>
internal sealed partial class ChromiumPage(BrowserLaunch launch) : IWebPage
{
    /// <summary>
    /// The script below and the registered binding share this name. OnMessage does not check it, so
    /// a second binding would be reported as a stopped navigation too.
    /// </summary>
    private const string StoppedBinding = "reportStoppedNavigation";

    // An unknown scheme would make the browser ask, in a dialog that nobody sees, which program should open it.
    private const string StayHomeScript = $$"""
        navigation.addEventListener('navigate', event => {
          if (!event.destination.url.startsWith(location.origin + '/')) {
            event.preventDefault();
            {{StoppedBinding}}(event.destination.url);
          }
        });
        """;

    private static readonly TimeSpan ClosingTime = TimeSpan.FromSeconds(3);

    /// <summary>
    /// Requests are paused before they leave, answers only for documents. So a page that answers
    /// 404 fails, while a missing image does not.
    /// </summary>
    private static readonly object[] EveryRequestAndPageAnswer =
    [
        new { requestStage = "Request" },
        new { requestStage = "Response", resourceType = "Document" },
    ];

    /// <summary>
    /// Unbounded and never completed, so TryWrite succeeds at once. Commands given before the
    /// browser is connected wait here.
    /// </summary>
    private readonly Channel<Func<ICDPSession, Task>> _commands = Channel.CreateUnbounded<Func<ICDPSession, Task>>();
    private readonly ConcurrentQueue<PageNews> _news = new();
    private readonly CancellationTokenSource _stop = new();

    public void Load(Uri address) => _commands.Writer.TryWrite(page => NavigateAsync(page, address));

    /// <summary>
    /// The ticket comes back unchanged with the news, so that the caller can match an end to its
    /// script. A script that throws is reported as unsuccessful and does not fail the page.
    /// </summary>
    public void Run(string script, int ticket) =>
        _commands.Writer.TryWrite(async page =>
        {
            var result = await page.SendAsync<JsonElement>("Runtime.evaluate", new { expression = script });
            _news.Enqueue(new PageNews.ScriptEnded(ticket, !result.TryGetProperty("exceptionDetails", out _)));
        });

    public void Point(PagePointer action, Vec2 place)
    {
        // The second value is the set of buttons held down: 1 is the left one, and 0 after its
        // release.
        var (type, buttons) = action switch
        {
            PagePointer.Press => ("mousePressed", 1),
            PagePointer.Drag => ("mouseMoved", 1),
            _ => ("mouseReleased", 0),
        };
        Tell(
            "Input.dispatchMouseEvent",
            new
            {
                type,
                x = place.X,
                y = place.Y,
                button = "left",
                buttons,
                clickCount = 1,
            }
        );
    }

    public bool TryTakeNews([NotNullWhen(true)] out PageNews? next) => _news.TryDequeue(out next);

    // Cancelled from another thread, so that ending the program never holds up a frame.
    public void Dispose() => _ = _stop.CancelAsync();

    /// <summary>Starts the browser, carries out commands until the page is disposed or fails, and ends the browser.</summary>
    public async Task RunAsync(string profile)
    {
        IBrowser? browser = null;
        try
        {
            // If the start itself throws, browser stays null and there is nothing to end.
            browser = await launch.StartAsync(profile);
            var page = await ConnectAsync(browser).WaitAsync(launch.Patience, _stop.Token);
            await foreach (var command in _commands.Reader.ReadAllAsync(_stop.Token))
            {
                // Waiting for each command keeps their order. One that outlasts the patience
                // throws, which fails the page.
                await command(page).WaitAsync(launch.Patience, _stop.Token);
            }
        }
        catch (Exception failure)
        {
            // Disposal arrives here as a cancellation, which Fail keeps quiet because the token is
            // already cancelled.
            Fail(failure.Message);
        }
        if (browser != null)
        {
            await EndAsync(browser);
        }
    }

    /// <summary>Asked first, because a killed browser leaves files in the system's temporary folder.</summary>
    private static async Task EndAsync(IBrowser browser)
    {
        var process = browser.Process;
        // WhenAny does not throw if closing fails, so the kill below is still reached. Killing a
        // process that has already exited does nothing.
        await Task.WhenAny(browser.CloseAsync(), Task.Delay(ClosingTime));
        process.Kill(entireProcessTree: true);
        await process.WaitForExitAsync();
    }

    private async Task NavigateAsync(ICDPSession page, Uri address)
    {
        // Queued before the command is sent, so that it comes ahead of the news of the load's end
        // or failure.
        _news.Enqueue(new PageNews.Started());
        var result = await page.SendAsync<JsonElement>("Page.navigate", new { url = address.AbsoluteUri });
        if (result.TryGetProperty("errorText", out var error))
        {
            Fail(error.ToString());
        }
    }

    /// <summary>Queues a command whose answer does not matter, so that the ones after it need not wait for it.</summary>
    private void Tell(string method, object arguments) =>
        _commands.Writer.TryWrite(page => page.SendAsync(method, arguments, waitForCallback: false));

    private void Fail(string reason)
    {
        // The cancelled token marks the page as over. Errors that merely follow from the shutdown,
        // such as the browser's disconnection, are not reported.
        if (!_stop.IsCancellationRequested)
        {
            _news.Enqueue(new PageNews.Failed(reason));
            Dispose();
        }
    }

    private async Task<ICDPSession> ConnectAsync(IBrowser browser)
    {
        // The handlers are attached before the protocol's domains are enabled, so that no early
        // message is missed.
        browser.Disconnected += (_, _) => Fail("The browser has ended.");
        var page = await (await browser.PagesAsync())[0].CreateCDPSessionAsync();
        page.MessageReceived += (_, message) => OnMessage(page, message.MessageID, message.MessageData);
        page.Disconnected += (_, _) => Fail("The page has closed.");
        await page.SendAsync("Page.enable");
        await page.SendAsync("Inspector.enable");
        await page.SendAsync("Runtime.enable");
        // RunAsync takes its first command after this method returns, so screening, the download
        // ban and the script are in place before an address is loaded.
        await page.SendAsync("Fetch.enable", new { patterns = EveryRequestAndPageAnswer });
        await page.SendAsync("Browser.setDownloadBehavior", new { behavior = "deny" });
        await page.SendAsync("Runtime.addBinding", new { name = StoppedBinding });
        await page.SendAsync("Page.addScriptToEvaluateOnNewDocument", new { source = StayHomeScript });
        return page;
    }
}
