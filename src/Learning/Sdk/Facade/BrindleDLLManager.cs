using System.Runtime.CompilerServices;
using Brindle.Core.Entities.NumberNook;
using Brindle.Core.Entities.VideoContent;

namespace Marrowvale.Learning.Sdk;

/// <summary>
/// The learning screens' one door to the publisher's services: it sends their requests and keeps the answers.
/// </summary>
/// <remarks>
/// Before an answer has come, its lists read as empty, and a single value that has no sensible default throws
/// <see cref="InvalidOperationException" />, as does a search that finds nothing.
/// </remarks>
public sealed partial class BrindleDLLManager : ComponentInterface<BrindleDLLManager>
{
    /// <summary>The maths hub's subtopics by operation and level.</summary>
    public Dictionary<string, LevelTable> numberNookDataContainer { get; } = [];
    public Dictionary<string, LevelTable> numberNookDataContainerProg { get; } = [];
    public User40? user { get; private set; }
    public AllPlayers? allPlayers { get; private set; }
    public Player40? currentPlayer { get; private set; }
    public CurrentSubtopicID? currentSubtopicId { get; private set; }
    public BrindleGlobalConfig? globalConfig { get; private set; }
    public CurrentLanguage? currLang { get; private set; }
    public SplashVideoObject? splashVideoObject { get; private set; }
    public List<DynamicJsonRootObject>? dynamicJsonLangData { get; private set; }
    public List<PlayerInterestData>? playerInterestData { get; private set; }
    public ForcedUpdateObj? forcedUpdateObj { get; private set; }
    public List<GradeObject>? gradeObject { get; private set; }
    public List<LanguageFlag>? langFlagObject { get; private set; }
    public List<SubjectObject>? subjectObject { get; private set; }
    public AgeList? ageObject { get; private set; }
    public GameRecommendation? gameRecommendation { get; private set; }
    public AssetBundleDTO? assetBundleObject { get; private set; }
    public ParentalGateway? parentalGateway { get; private set; }
    public Question40? questionsData { get; private set; }
    public QuestiondataObject? mathTemplateQuestionData { get; private set; }
    public QuestionProgressionList? progressionList { get; private set; }
    public List<TracingProgressionObject>? tracingProgressionObject { get; private set; }
    public StatisticObject? statisticObject { get; private set; }
    public ResetPasswordObj? resetPass { get; private set; }
    public NumbernookData? numberNookData { get; private set; }
    public NumbernookData? numberNookDataProg { get; private set; }
    public Dictionary<string, string>? numberNookKeyValuePair { get; private set; }
    public SelectedNumbernookTopic? selectedNumbernookTopic { get; private set; }
    public NumbernookDTO? numberNookDTO { get; private set; }
    public VideoContentDTO? videoContentDTO { get; private set; }
    public int noOfAskedQuest { get; private set; }

    private static PlayerInterface PlayerArea => PlayerInterface.GetInstance;
    private static QuestionInterface QuestionArea => QuestionInterface.GetInstance;
    private static SetupInterface SetupArea => SetupInterface.GetInstance;
    private static StatisticInterface StatisticArea => StatisticInterface.GetInstance;
    private static TokenInterface TokenArea => TokenInterface.GetInstance;
    private static UserInterface UserArea => UserInterface.GetInstance;
    private static BrindleFileSystem FileSystem => BrindleFileSystem.GetInstance;
    private static BrindleAndroidAppsGroup AppsGroup => BrindleAndroidAppsGroup.GetInstance;

    public override void OnCreate() => EngineLog.Info($"{nameof(BrindleDLLManager)} {nameof(OnCreate)}");

    public override void OnFirstFrame() => EngineLog.Info($"{nameof(BrindleDLLManager)} {nameof(OnFirstFrame)}");

    private static T Cached<T>(T? record, [CallerMemberName] string accessor = "")
        where T : class =>
        record ?? throw new InvalidOperationException($"{accessor} found nothing in the services' answers.");

    private static T First<T>(List<T>? records, Predicate<T> isWanted, [CallerMemberName] string accessor = "")
        where T : class => Cached(records?.Find(isWanted), accessor);

    private static List<TValue> Each<T, TValue>(IEnumerable<T>? records, Func<T, TValue> value) =>
        [.. records?.Select(value) ?? []];

    private static List<string> Texts<T>(IEnumerable<T>? records, Func<T, string?> text) =>
        Each(records, record => text(record) ?? "");
}
