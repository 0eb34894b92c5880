/*
 * Lists the REST requests as templates of verb, path and query tail. Reading a property builds a
 * new Endpoint, which the caller fills with For, gives its headers and turns into an unsent
 * WebCall with Request. The language, the base address and the tail's values are read only at that
 * last step. The tail is All unless a line names another, and its parts are appended as further
 * parameters, so a path that has a tail must already contain a question mark.
 */
using static Marrowvale.Learning.Sdk.Endpoint;
using static Marrowvale.Learning.Sdk.QueryTail;

namespace Marrowvale.Learning.Sdk;

/// <summary>
/// Every request of the publisher's REST services. The queries are irregular because the services are.
/// </summary>
internal static class Endpoints
{
    /// <summary>
    /// Starts with a slash because the backend address has none at its end.
    /// </summary>
    private const string Users = "/userservice/v1";
    private const string Product = "/productservice/v1";
    private const string ProductV2 = "/productservice/v2";
    /// <summary>
    /// Game, version, platform and session, 1 + 2 + 4 + 8 = 15; the apps group and the device are
    /// left out.
    /// </summary>
    private const QueryTail Learning = Game | QueryTail.Version | QueryTail.Platform | Session;
    /// <summary>
    /// For paths that write the game id themselves, so that the tail doesn't add a second one: 63
    /// without 1 is 62.
    /// </summary>
    private const QueryTail OwnGame = All & ~Game;

    // Start-up
    public static Endpoint ServerStatus => Get("/v1/server/status", None);
    public static Endpoint Health => Get("/productservice/health", None);
    /// <summary>
    /// For must give the text, the game id and the SDK version in this order, because {0}, {1} and
    /// {2} are filled by position and a missing value makes the formatting throw. Client adds
    /// neither game nor version, which the path already has.
    /// </summary>
    public static Endpoint LocaleConverter => Get(Product + "/locale/converter?q={0}&gameid={1}&sdk={2}", Client);
    public static Endpoint Configuration => Get(Product + "/config?gameID={0}&language={lang}", OwnGame);
    public static Endpoint Splash => Get(Product + "/splash?gameid={0}&l={lang}&mode={1}", OwnGame);
    public static Endpoint GameJson => Get(Product + "/game/json?gameid={0}&l={lang}", OwnGame);
    /// <summary>
    /// Needs three values: game id, version and operating system. The tail is None because the path
    /// names all it sends.
    /// </summary>
    public static Endpoint GameVersion => Get(Product + "/game/version?gameid={0}&version={1}&os={2}&l={lang}", None);
    /// <summary>
    /// WithoutContentType keeps the JSON header off this POST. On a GET it would change nothing,
    /// since QueryGet sets that header regardless.
    /// </summary>
    public static Endpoint AssetBundle => Post(Product + "/asset/bundle?language={lang}").WithoutContentType();
    public static Endpoint Attribution => Post(Users + "/attribution?language={lang}").WithoutContentType();

    // Onboarding
    public static Endpoint Flags => Get(Users + "/language?gameid={0}&l={lang}&mode={1}", OwnGame);
    /// <summary>
    /// The language is the caller's value here, not the current one that {lang} would give.
    /// </summary>
    public static Endpoint Localisation => Get(Product + "/localisation?l={0}");
    public static Endpoint Languages => Get(Product + "/language?language={lang}");
    public static Endpoint ParentalGateway => Get(Product + "/parental/gateway?l={lang}");
    public static Endpoint Interests => Get(Product + "/interest?l={lang}");
    public static Endpoint Grades => Get(Product + "/grade?l={lang}");
    public static Endpoint Subjects => Get(Product + "/subject?l={lang}");
    public static Endpoint Ages => Get(Product + "/age?l={lang}");

    // Accounts
    public static Endpoint Register => Post(Users + "/register?language={lang}");
    /// <summary>
    /// A POST or PUT must be built with Request(body), as the overload without a body makes a GET
    /// whatever the verb.
    /// </summary>
    public static Endpoint Login => Post(Users + "/login?l={lang}");
    public static Endpoint GenerateCode => Post(Users + "/login/generate_otp?l={lang}");
    public static Endpoint VerifyCode => Post(Users + "/login/verify_otp?l={lang}");
    /// <summary>
    /// The usual tail without the device part: 63 without 32 is 31.
    /// </summary>
    public static Endpoint RefreshToken => Get(Users + "/refresh/token?language={lang}", All & ~QueryTail.Device);
    public static Endpoint Profile => Get(Users + "/user?language={lang}");
    public static Endpoint UserLanguage => Put(Users + "/user/language?language={lang}");
    public static Endpoint ChangePassword => Put(Users + "/password/change?language={lang}");
    public static Endpoint ResetPassword => Put(Users + "/password/reset?l={lang}").WithoutContentType();
    public static Endpoint DeleteUser => Put(Users + "/user/delete?language={lang}");

    // Players
    public static Endpoint Players => Get(Users + "/player?language={lang}");
    public static Endpoint CreatePlayer => Post(Users + "/player?language={lang}");
    public static Endpoint UpdatePlayer => Put(Users + "/player?language={lang}");
    public static Endpoint PlayerSubject => Put(Users + "/player/subject?language={lang}");
    public static Endpoint PlayerInterests => Put(Users + "/player/interest?language={lang}");
    public static Endpoint PlayerLanguage => Put(Users + "/player/language?language={lang}");
    public static Endpoint QuestionFrequency => Put(Users + "/question/frequency?language={lang}");
    public static Endpoint ChangeSubtopic => Put(Users + "/player/subtopic?language={lang}");
    public static Endpoint CurrentSubtopic => Get(Users + "/player/subtopic?playerId={0}&language={lang}");

    // Questions
    public static Endpoint Progression => Post(Product + "/question/progression?l={lang}", Learning);
    public static Endpoint Questions => Post(Product + "/question?l={lang}", Learning);
    public static Endpoint TemplateQuestions => Post(ProductV2 + "/question?l={lang}", Learning);
    public static Endpoint Solution => Post(ProductV2 + "/solution?l={lang}", Learning);
    public static Endpoint TracingSolution => Post(Product + "/toddler/solution?l={lang}", Learning);

    // The hub and the home screen
    public static Endpoint TracingProgression => Post(Product + "/tracing/progression?l={lang}");
    public static Endpoint Topics => Post(Product + "/subject/description?l={lang}");
    public static Endpoint TopicsV2 => Post(ProductV2 + "/subject/description?l={lang}");
    public static Endpoint ChangeTopic => Post(Product + "/subject/subtopic?l={lang}");
    /// <summary>
    /// The usual tail without the session part: 63 without 8 is 55.
    /// </summary>
    public static Endpoint Statistics => Get(Product + "/statistics?playerId={0}&l={lang}", All & ~Session);
    /// <summary>
    /// The path carries game, player and operating system, so only the version is added: For("7",
    /// "p1", "ios") gives gameid=7&amp;pid=p1&amp;os=ios, then the language, then the version.
    /// </summary>
    public static Endpoint Recommendations =>
        Get(Product + "/recommendation/game?gameid={0}&pid={1}&os={2}&l={lang}", QueryTail.Version);
    /// <summary>
    /// Takes two values in the query, game id then operating system, besides the body that a POST
    /// needs.
    /// </summary>
    public static Endpoint Videos => Post(Product + "/videos?gameid={0}&os={1}&l={lang}", QueryTail.Version);
    public static Endpoint VideoWatched => Post(Product + "/videos/consumed?l={lang}");
}
