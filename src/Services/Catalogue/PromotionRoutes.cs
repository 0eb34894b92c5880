/*
 * Presents the promoted games in the different shapes that the game's requests expect. Each
 * handler maps PromotedGame.Ours and PromotedGame.Others to its own field names, with picture
 * addresses from Pictures and links to the pages that PageRoutes opens. The field names are part
 * of the replies, so the handlers differ even where they carry the same values.
 */
using System.Text;
using System.Text.Json;
using static Marrowvale.Services.Hosting.Router;

namespace Marrowvale.Services.Catalogue;

/// <summary>The other games, as the publisher recommends them and as the studio advertises them.</summary>
internal static class PromotionRoutes
{
    /// <summary>The publisher's older service. Only public lists are served there, so its account headers go unread.</summary>
    public const string Legacy = "/apis/v1.9/production";

    public static void AddTo(Router router)
    {
        router.Family($"GET {ProductService}/v1/recommendation/game", (call, _) => Recommendations(call));
        router.Open($"POST {Legacy}/games", LegacyList);
        router.Open("POST /MoreAppsV2", MoreApps);
        // This answer carries the picture itself, as Base64 text, and not its address.
        router.Open(
            "POST /MoreAppsICON",
            _ => new { IconBinary = Convert.ToBase64String(Pictures.Png("more-games-icon")) }
        );
    }

    private static object Recommendations(Call call)
    {
        return new { current = Entry(PromotedGame.Ours), recommendation = PromotedGame.Others.Select(Entry) };

        // The link carries the language code, so that the page opens in the language of this
        // request. Ids double as priorities: 1 for our own game and 2 to 5 for the others.
        object Entry(PromotedGame game) =>
            new
            {
                game.Id,
                GameId = game.Key,
                GameURL = $"{call.Root}{game.Page}?l={call.Language.Code}",
                IconURL = Pictures.Address(call, game.Icon),
                Priority = game.Id,
                Version = 1,
                Description = call.Language[game.DescriptionKey],
                GameName = game.Name,
            };
    }

    private static object LegacyList(Call call) =>
        PromotedGame.Others.Select(game => new
        {
            name = game.Name,
            id = game.Key,
            iconLink = Pictures.Address(call, game.Icon),
            // The client appends its own name to this.
            link = $"{call.Root}{game.Page}?from=",
        });

    private static object MoreApps(Call call)
    {
        // The first of the others fills the banner and the rest form AppList, so no game appears
        // twice. Reordering the array changes the banner, and an empty array would fail here.
        var featured = PromotedGame.Others[0];
        return new
        {
            CurAppName = PromotedGame.Ours.Name,
            CurOs = "Android",
            MainBannerAppName = featured.Name,
            MainBannerAppDescriptionKey = featured.DescriptionKey,
            RateUrl = call.Root + PageRoutes.StorePage,
            MainBannerImageUrl = Pictures.Address(call, "more-games-banner"),
            MainBannerImageBinary = "",
            MainBannerIconUrl = Pictures.Address(call, featured.Icon),
            MainBannerIconBinary = "",
            MainBannerClickUrl = call.Root + featured.Page,
            MainBannerVideoUrl = "",
            AppList = PromotedGame
                .Others[1..]
                .Select(game => new
                {
                    game.Name,
                    game.DescriptionKey,
                    IconUrl = Pictures.Address(call, game.Icon),
                    IconBinary = "",
                    ClickUrl = call.Root + game.Page,
                    VideoUrl = "",
                }),
            Languages = DescriptionTable(),
        };
    }

    /// <summary>
    /// MoreApps sends description keys instead of texts, and this table resolves them. It therefore
    /// covers all the others, the featured game included, in both languages, whatever language the
    /// caller uses.
    /// </summary>
    private static string DescriptionTable()
    {
        var rows = PromotedGame.Others.Select(game => new
        {
            Key = game.DescriptionKey,
            English = Language.English[game.DescriptionKey],
            Spanish = Language.Spanish[game.DescriptionKey],
        });
        // Three layers, to be undone in reverse: JSON, then UTF-16 with the low byte first, then
        // Base64. The opening brace, for instance, becomes the bytes 7B 00 before the Base64 step.
        // Encoding it as UTF-8 would change what the reader has to decode.
        return Convert.ToBase64String(Encoding.Unicode.GetBytes(JsonSerializer.Serialize(new { Languages = rows })));
    }
}
