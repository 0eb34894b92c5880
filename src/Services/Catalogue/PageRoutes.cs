/*
 * Serves the web pages that open outside the game's own screens. The tracing page goes out just as
 * it is stored, whereas the others are put together by Page from one template, page.html, with
 * texts in the caller's language. Paragraphs and Shelf prepare the HTML that Page inserts as the
 * body.
 */
using System.Net;

namespace Marrowvale.Services.Catalogue;

/// <summary>The web pages: tracing, and the plain pages that the game's links lead to.</summary>
internal static class PageRoutes
{
    public const string TracingPage = "/tracing_letters_numbers/landscape/index.html";
    /// <summary>
    /// Shared with the promotion routes, which send it as the address for rating the game.
    /// </summary>
    public const string StorePage = "/pages/store";

    public static void AddTo(Router router)
    {
        router.Open($"GET {TracingPage}", _ => Reply.Html(Assets.Text("tracing.html")));
        AddPage("/pages/privacy", "Page_Privacy");
        AddPage("/pages/studio", "Page_Studio");
        AddPage(StorePage, "Page_Store");
        // The same text as the store page, under a second path.
        AddPage("/store/apps/details", "Page_Store");
        router.Open("GET /pages/games", Shelf);
        foreach (var game in PromotedGame.Others.Append(PromotedGame.Ours))
        {
            // Our own game gets the store's note, and the others get the one for invented games.
            var note = game == PromotedGame.Ours ? "Page_Store" : "Page_Invented";
            router.Open(
                $"GET {game.Page}",
                call =>
                    Page(
                        call,
                        game.Name,
                        game,
                        Paragraphs(call.Language[game.DescriptionKey]) + Paragraphs(call.Language[note])
                    )
            );
        }

        // Placeholders such as {root} are filled in before Paragraphs encodes the text, so a
        // folder name with special characters is encoded as well.
        void AddPage(string path, string key) =>
            router.Open(
                $"GET {path}",
                call =>
                    Page(
                        call,
                        call.Language[$"{key}_Title"],
                        PromotedGame.Ours,
                        Paragraphs(call.Localise(call.Language[key]))
                    )
            );
    }

    private static Reply Shelf(Call call)
    {
        var tiles = PromotedGame.Others.Select(game =>
            $"""<a href="{game.Page}?l={call.Language.Code}"><img src="{Pictures.Address(call, game.Icon)}" alt="">{WebUtility.HtmlEncode(game.Name)}</a>"""
        );
        return Page(call, call.Language["Page_Games_Title"], PromotedGame.Ours, $"<nav>{string.Concat(tiles)}</nav>");
    }

    /// <summary>
    /// Encodes line by line, so that the tags survive and the text cannot add its own: "a\nb"
    /// becomes two paragraphs, and an empty text one empty paragraph.
    /// </summary>
    private static string Paragraphs(string text) =>
        string.Concat(text.Split('\n').Select(line => $"<p>{WebUtility.HtmlEncode(line)}</p>"));

    /// <summary>
    /// The title is encoded here, but the body must arrive as finished HTML. It is inserted last,
    /// so that braces in its text are not taken for placeholders of the template.
    /// </summary>
    private static Reply Page(Call call, string title, PromotedGame game, string body) =>
        Reply.Html(
            Assets
                .Text("page.html")
                .Replace("{language}", call.Language.Code)
                .Replace("{title}", WebUtility.HtmlEncode(title))
                .Replace("{icon}", Pictures.Address(call, game.Icon))
                .Replace("{body}", body)
        );
}
