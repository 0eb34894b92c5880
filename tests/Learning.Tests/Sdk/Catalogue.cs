/*
 * Lists web requests of BrindleDLLManager as data, so that one test can put many requests through
 * the same check. A test calls Catalogue.Of with its manager and a body, runs each row's Send and
 * compares the outcome with the row's Traits, as HostileServerTests does. Line holds the address
 * in short forms, and Expand turns them into the text to expect on the wire. A request without a
 * row here escapes such shared checks, so a new one needs its own row.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Sdk.SdkEntities;

namespace Marrowvale.Learning.Tests.Sdk;

/// <summary>One request of the facade and what it must put on the wire.</summary>
/// <param name="Line">
/// The verb and the address below the base, in the short forms that <see cref="Catalogue.Expand" /> spells out.
/// </param>
/// <param name="Traits">
/// A: sends the auth token. R: the refresh token. N: no content type. T: takes in tokens. P: its answer is parsed.
/// </param>
internal sealed record CatalogueRow(string Line, string Traits, SdkWorld.Request Send);

/// <summary>
/// The traits are independent of each other. PostVideoConsumedLength has T without P: its tokens
/// are taken in although its answer is not parsed, so a 200 with an unreadable body still counts as
/// a success there, while a row with P has to fail on it. A wrong or missing P therefore breaks
/// HostileServerTests, which derives the expected outcome from that letter. Rows with the same
/// address stay separate because each covers a different method.
/// </summary>
internal static class Catalogue
{
    /// <summary>
    /// Differs from Refresh so that one token sent in place of the other can be told apart. Both
    /// are also distinctive enough to search for: HostileServerTests looks for them in the log
    /// after running the rows and must find neither.
    /// </summary>
    public const string Auth = "the-auth";
    /// <summary>
    /// Goes to the two refresh requests and, together with Auth, to UserPassChange, the one row in
    /// which both tokens travel at once.
    /// </summary>
    public const string Refresh = "the-refresh";

    /// <summary>
    /// Works by plain replacement from top to bottom, so the order counts. The step for +all has to
    /// come before +a, which would otherwise take its first two characters and leave
    /// '&amp;appsgroup=Falsell'. It inserts further short forms, which the later steps then spell
    /// out. The form ~u includes the version but ~p does not, so rows with ~p name v1 or v2
    /// themselves. For example, '~u/login?l=en+game+ver' becomes
    /// '/userservice/v1/login?l=en&amp;gameid=Tumbo&amp;version=6.0'. Parameters keep the order of
    /// their short forms.
    /// </summary>
    public static string Expand(string line) =>
        line.Replace("~u", "/userservice/v1")
            .Replace("~p", "/productservice")
            .Replace("+all", "+game+ver+p+s+a+d")
            .Replace("+game", "&gameid=Tumbo")
            .Replace("+ver", "&version=6.0")
            .Replace("+p", "&platform=android")
            .Replace("+s", "&sessionID=s1")
            .Replace("+a", "&appsgroup=False")
            .Replace("+d", "&did=d1");

    /// <summary>
    /// Builds new rows bound to the given manager; nothing is sent until a row's Send runs with its
    /// success and failure callbacks. The rows that take a body share the one object, so a body
    /// with a secret in it reaches all of them. Arguments such as g, 7, m and o reappear in the
    /// addresses: where a method takes a game id, g goes out in place of the configured Tumbo. The
    /// two refresh rows expect the same request, but the extension takes one more callback, and
    /// Assert.Fail there turns any call of it into a test failure.
    /// </summary>
    public static CatalogueRow[] Of(BrindleDLLManager sdk, object body) =>
        [
            new("GET /v1/server/status", "", sdk.BackendServerStatus),
            new("GET ~u/user?language=en+all", "ATP", (s, f) => sdk.GetUserProfile(Auth, s, f)),
            new("GET ~u/refresh/token?language=en+game+ver+p+s+a", "RT", (s, f) => sdk.GetRefreshToken(Refresh, s, f)),
            new(
                "GET ~u/refresh/token?language=en+game+ver+p+s+a",
                "RT",
                (s, f) => sdk.GetRefreshTokenExtension(Refresh, s, f, Assert.Fail)
            ),
            new("GET ~u/player?language=en+all", "AP", (s, f) => sdk.GetAllPlayersList(Auth, s, f)),
            new(
                "GET ~u/player/subtopic?playerId=7&language=en+all",
                "AP",
                (s, f) => sdk.GetPlayerCurrentSubtopic(Auth, "7", s, f)
            ),
            new(
                "GET ~p/v1/statistics?playerId=7&l=en+game+ver+p+a+d",
                "AP",
                (s, f) => sdk.GetPlayerStatistics(Auth, "7", s, f)
            ),
            new("GET ~p/v1/parental/gateway?l=en+all", "P", sdk.GetParentalGatewayData),
            new("GET ~p/v1/config?gameID=g&language=en+ver+p+s+a+d", "P", (s, f) => sdk.GetConfiguration("g", s, f)),
            new("GET ~p/v1/splash?gameid=g&l=en&mode=m+ver+p+s+a+d", "P", (s, f) => sdk.SplashVideo("g", "m", s, f)),
            new("GET ~u/language?gameid=g&l=en&mode=m+ver+p+s+a+d", "P", (s, f) => sdk.GetAllFlagNList("g", "m", s, f)),
            new(
                "GET ~p/v1/game/version?gameid=g&version=9&os=o&l=en",
                "P",
                (s, f) => sdk.ForcedUpdate("g", "9", "o", s, f)
            ),
            new(
                "GET ~p/v1/locale/converter?q=en-GB&gameid=g&sdk=9+p+s+a+d",
                "P",
                (s, f) => sdk.LangConverter("en-GB", "g", "9", s, f)
            ),
            new("GET ~p/v1/game/json?gameid=g&l=en+ver+p+s+a+d", "P", (s, f) => sdk.DynamicLanguageJson("g", s, f)),
            new("GET ~p/v1/interest?l=en+all", "P", sdk.SelectPlayerInterest),
            new("GET ~p/v1/grade?l=en+all", "P", sdk.AvailableGradeForPlayer),
            new("GET ~p/v1/subject?l=en+all", "P", sdk.AvailableSubjectsForPlayer),
            new("GET ~p/v1/age?l=en+all", "P", sdk.AvailableAgesForPlayer),
            new(
                "GET ~p/v1/recommendation/game?gameid=g&pid=7&os=o&l=en+ver",
                "AP",
                (s, f) => sdk.GameRecommendation(Auth, "g", "7", "o", s, f)
            ),
            new("POST /api/v1/", "", (s, f) => sdk.FetchASADetails("advert-secret", s, f)),
            new("POST ~u/register?language=en+all", "TP", (s, f) => sdk.Create(USER, body, s, f)),
            new("POST ~u/player?language=en+all", "AP", (s, f) => sdk.Create(PLAYER, body, s, f)),
            new("POST ~u/login?l=en+all", "TP", (s, f) => sdk.UserLogin(body, s, f)),
            new("POST ~u/login/generate_otp?l=en+all", "", (s, f) => sdk.GenerateOTP(body, s, f)),
            new("POST ~u/login/verify_otp?l=en+all", "TP", (s, f) => sdk.VerifyOTP(body, s, f)),
            new("PUT ~u/user/language?language=en+all", "ATP", (s, f) => sdk.UserLangChange(body, Auth, s, f)),
            new(
                "PUT ~u/password/change?language=en+all",
                "ARTP",
                (s, f) => sdk.UserPassChange(body, Auth, Refresh, s, f)
            ),
            new("PUT ~u/password/reset?l=en+all", "NP", (s, f) => sdk.ResetPassword(body, s, f)),
            new("PUT ~u/user/delete?language=en+all", "A", (s, f) => sdk.DeleteUserAccount(body, Auth, s, f)),
            new("PUT ~u/player?language=en+all", "AP", (s, f) => sdk.UpdatePlayer(body, Auth, s, f)),
            new("PUT ~u/player/subject?language=en+all", "A", (s, f) => sdk.PlayerChangeSubject(body, Auth, s, f)),
            new("PUT ~u/player/subtopic?language=en+all", "A", (s, f) => sdk.PlayerChangeSubtopic(body, Auth, s, f)),
            new("PUT ~u/player/interest?language=en+all", "A", (s, f) => sdk.PlayerInterestSave(body, Auth, s, f)),
            new("PUT ~u/player/language?language=en+all", "AP", (s, f) => sdk.PlayerLangChange(body, Auth, s, f)),
            new(
                "PUT ~u/question/frequency?language=en+all",
                "AP",
                (s, f) => sdk.PlayerQuestionFrequency(body, Auth, s, f)
            ),
            new("POST ~u/attribution?language=en+all", "N", (s, f) => sdk.PostASAData(body, s, f)),
            new(
                "POST ~p/v1/question/progression?l=en+game+ver+p+s",
                "AP",
                (s, f) => sdk.FetchSubtopicsProgression(body, Auth, s, f)
            ),
            new(
                "POST ~p/v1/question?l=en+game+ver+p+s",
                "AP",
                (s, f) => sdk.GetQuestFromCurrSubtopic(body, Auth, s, f)
            ),
            new("POST ~p/v2/question?l=en+game+ver+p+s", "AP", (s, f) => sdk.GetMathTemplateData(body, Auth, s, f)),
            new("POST ~p/v2/solution?l=en+game+ver+p+s", "A", (s, f) => sdk.SubmitSolution(body, Auth, s, f)),
            new(
                "POST ~p/v1/toddler/solution?l=en+game+ver+p+s",
                "A",
                (s, f) => sdk.SubmitPreschoolSolution(body, Auth, s, f)
            ),
            new("POST ~p/v1/tracing/progression?l=en+all", "AP", (s, f) => sdk.GetTracingProgression(body, Auth, s, f)),
            new("POST ~p/v1/asset/bundle?language=en+all", "NP", (s, f) => sdk.GetAssetsBundle(body, s, f)),
            new(
                "POST ~p/v1/videos?gameid=g&os=o&l=en+ver",
                "AP",
                (s, f) => sdk.GetVideosDetail(body, Auth, "g", "o", s, f)
            ),
            new("POST ~p/v1/videos/consumed?l=en+all", "AT", (s, f) => sdk.PostVideoConsumedLength(body, Auth, s, f)),
            new(
                "POST ~p/v1/subject/description?l=en+all",
                "AP",
                (s, f) => sdk.GetNumberNookScreenData(body, Auth, s, f)
            ),
            new(
                "POST ~p/v1/subject/description?l=en+all",
                "AP",
                (s, f) => sdk.GetNumberNookScreenDataProg(body, Auth, s, f)
            ),
            new("POST ~p/v2/subject/description?l=en+all", "AP", (s, f) => sdk.GetNumbernookDataV2(body, Auth, s, f)),
            new("POST ~p/v1/subject/subtopic?l=en+all", "AP", (s, f) => sdk.ChangeNumbernookTopic(body, Auth, s, f)),
        ];
}
