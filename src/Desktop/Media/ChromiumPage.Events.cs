/*
 * Turns the messages of the browser's protocol into news, pictures and answers. OnMessage is
 * subscribed while connecting and runs when the library raises its event, not in the command loop.
 * What it learns goes to the game through the concurrent news queue, and its own answers go
 * straight to the session. Messages without a matching case are ignored.
 */
using System.Text.Json;
using PuppeteerSharp;

namespace Marrowvale.Desktop.Media;

internal sealed partial class ChromiumPage
{
    private const int FirstErrorStatus = 400;

    private void OnMessage(ICDPSession page, string name, JsonElement data)
    {
        switch (name)
        {
            case "Page.loadEventFired":
                _news.Enqueue(new PageNews.Finished());
                // A request for pictures is refused while a page is on its way.
                RestartPictures();
                break;
            // The key is there when the browser shows its own error page; other navigations match
            // no case.
            case "Page.frameNavigated" when data.GetProperty("frame").TryGetProperty("unreachableUrl", out var url):
                OnUnreachable(data.GetProperty("frame"), url.ToString());
                break;
            case "Page.screencastFrame":
                OnPicture(page, data);
                break;
            // An open dialog holds up the page's script until it is answered.
            case "Page.javascriptDialogOpening":
                _ = page.SendAsync("Page.handleJavaScriptDialog", new { accept = false }, waitForCallback: false);
                break;
            case "Runtime.bindingCalled":
                _news.Enqueue(new PageNews.Stopped(data.GetProperty("payload").ToString()));
                break;
            // Must stand before the unguarded case below. A 404 fails here; a 200, or a request
            // that has no status yet, falls through to be screened.
            case "Fetch.requestPaused"
                when data.TryGetProperty("responseStatusCode", out var status) && status.GetInt32() >= FirstErrorStatus:
                Fail($"The server answered {status}.");
                break;
            case "Fetch.requestPaused":
                _ = ScreenAsync(page, data);
                break;
            case "Inspector.targetCrashed":
                Fail("The page has crashed.");
                break;
        }
    }

    private void OnUnreachable(JsonElement frame, string url)
    {
        // A top frame has no parent. An embedded frame that fails leaves the page running.
        if (!frame.TryGetProperty("parentId", out _))
        {
            Fail($"{url} cannot be reached.");
        }
    }

    /// <summary>Lets a request through only to the page's own origin. Redirects and embedded files pass here too.</summary>
    private Task ScreenAsync(ICDPSession page, JsonElement paused)
    {
        var requestId = paused.GetProperty("requestId").ToString();
        var url = paused.GetProperty("request").GetProperty("url").ToString();
        // A paused request waits until it is answered, so both outcomes send something. An address
        // that does not parse is aborted.
        return Network.TryParseAddress(url, out var address) && Network.IsSameOrigin(address, launch.Origin)
            ? page.SendAsync("Fetch.continueRequest", new { requestId }, waitForCallback: false)
            : page.SendAsync("Fetch.failRequest", new { requestId, errorReason = "Aborted" }, waitForCallback: false);
    }
}
