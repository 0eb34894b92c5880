/*
 * Answers the requests that need no signed-in player: health, settings, language, screen texts and
 * the gate for parents. Most replies are fixed or depend only on the caller's language, while Gate
 * draws its numbers from the shared dice. Screen texts are served under both the current and the
 * older path by the same handler.
 */
using Marrowvale.Services.Players;
using Marrowvale.Services.Questions;
using static Marrowvale.Services.Hosting.Router;

namespace Marrowvale.Services.Catalogue;

/// <summary>What the game asks before anybody has signed in: status, language, settings and texts.</summary>
internal sealed class StartupRoutes(Dice dice)
{
    /// <summary>
    /// Sent as both the compulsory and the revive frequency, so the two change together.
    /// </summary>
    private const int QuestionFrequency = 2;

    /// <summary>Well clear of 25, where both sliders start.</summary>
    private static readonly int[] TreeHeights = [40, 50, 60, 70, 80, 90];

    public void AddTo(Router router)
    {
        router.Open("GET /apis/v1/server/status", _ => Status());
        router.Open($"GET {ProductService}/health", _ => Reply.Done);
        router.Open(
            $"GET {ProductService}/v1/locale/converter",
            call => new { language = Language.Of(call.Query("q")).Code }
        );
        router.Open($"GET {ProductService}/v1/config", Configuration);
        router.Open($"GET {ProductService}/v1/splash", NoSplashVideo);
        router.Open($"GET {ProductService}/v1/game/json", ScreenTexts.For);
        router.Open($"GET {PromotionRoutes.Legacy}/settings/gamejson", ScreenTexts.For);
        router.Open($"GET {ProductService}/v1/game/version", _ => new { forceUpdate = false, showWarning = false });
        router.Open($"GET {ProductService}/v1/parental/gateway", Gate);
    }

    /// <summary>
    /// The notice goes out for all the listed locales at once, in the same flat dictionary as the
    /// status itself. Language.Of decides which language's text each locale receives.
    /// </summary>
    private static Dictionary<string, string> Status()
    {
        var status = new Dictionary<string, string> { ["serverstatus"] = "online" };
        foreach (var locale in new[] { "en_us", "en_gb", "nl", "da", "nb", "sv", "es" })
        {
            status[locale] = Language.Of(locale)["Notice_Offline"];
        }
        return status;
    }

    /// <summary>
    /// PlayerCount repeats the limit of PlayerStore, so the game and the services work from one
    /// number.
    /// </summary>
    private static object Configuration(Call call) =>
        new
        {
            CompulsoryFrequency = QuestionFrequency,
            NumConsWrongAns = 3,
            PlayerCount = PlayerStore.MostPlayers,
            ReviveFrequency = QuestionFrequency,
            Timer = 0,
            DefaultPlayerCreate = 1,
            Clevertap = 0,
            iosAttributionEnable = 0,
            FirebaseDynamicLinkApiEnable = 0,
            TracingURL = call.Root + PageRoutes.TracingPage,
        };

    /// <summary>With no address the game plays its own splash animation.</summary>
    private static object NoSplashVideo(Call call) =>
        new
        {
            ID = 1,
            VideoURL = "",
            Language = call.Language.Code,
            GameID = 1,
            Version = 1,
        };

    /// <summary>The heights are spelled out, for readers only. The first slider is held against Y, the second against X.</summary>
    private object Gate(Call call)
    {
        int[] heights;
        // Requests may arrive side by side, so the draw happens under a lock on the dice object
        // itself. The texts are looked up after it is released.
        lock (dice)
        {
            heights = dice.Some(2, TreeHeights);
        }
        // Each entry of TreeHeights needs a text of its own, such as Number_40. If the draw is 40
        // and 70, Y is 40, X is 70, and the instruction names forty first.
        var words = heights.Select(height => call.Language[Invariant($"Number_{height}")]).ToArray();
        return new
        {
            X = heights[1],
            Y = heights[0],
            text = call.Language.Format("Gate_Instruction", words[0], words[1]),
        };
    }
}
