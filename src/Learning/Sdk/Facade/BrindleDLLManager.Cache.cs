/*
 * Receives parsed records and keeps the latest of each kind in a field of the facade, where its
 * other methods read them. Most methods only assign. The rest also write a setting, tidy the
 * record or set a shared constant, so that the account, current player and language stay in step
 * with the cache. KindOf supports the dynamic data by working out a value's type from the value
 * itself.
 */
using Brindle.Core.Entities.NumberNook;
using Brindle.Core.Entities.VideoContent;

namespace Marrowvale.Learning.Sdk;

// Taking a record into the cache. Each replaces the last of its kind whole.
public sealed partial class BrindleDLLManager
{
    /// <summary>
    /// Besides caching the record, this stores the same account id setting that
    /// UserManager.HasCurrentUser reads, so a user saved here counts as present there too.
    /// </summary>
    public void SaveUser(User40 record)
    {
        user = record;
        StoredSettings.Learning.SetText(Constants.EmailID, record.Email);
        StoredSettings.Learning.SetText(SdkKeys.UserId, record.Id.AsText());
    }

    /// <summary>
    /// The stored id is what lets this player be picked out again when a later player list arrives.
    /// </summary>
    public void SaveCreatedPlayer(Player40 record)
    {
        currentPlayer = record;
        StoredSettings.Learning.SetInt(SdkKeys.CurrentPlayerId, record.Id);
    }

    /// <summary>The remembered player becomes current, or else the first.</summary>
    public void CachedAllPlayerData(AllPlayers record)
    {
        // Null entries go first so that the choice of a current player never meets one. This edits
        // the record's own list in place.
        record.players?.RemoveAll(player => player is null);
        allPlayers = record;
        UpdateCurrentPlayer();
        // Fills in only if UpdateCurrentPlayer has left no current player, so it must come second.
        // With an empty list the current player stays null.
        currentPlayer ??= Players.FirstOrDefault();
    }

    /// <summary>Every later request is made in this language.</summary>
    public void CachedLangName(CurrentLanguage record)
    {
        currLang = record;
        // A record without a language gives empty text rather than null.
        Constants.ConvertedLang = record.language ?? "";
    }

    public void CachedGameRecommendation(GameRecommendation record)
    {
        // The version is read and stored before the field is replaced, so a failure here leaves
        // the earlier recommendation in the cache.
        StoredSettings.Learning.SetInt(SdkKeys.RecommendationVersion, Cached(record.current).Version);
        gameRecommendation = record;
    }

    public void CachedDynamicJsonData(List<DynamicJsonRootObject> record)
    {
        // A section without data is passed over. Entries are corrected in place before the list is
        // published to the field, so readers of the new list see the corrected types.
        foreach (var entry in record.SelectMany(section => section.Data ?? []))
        {
            // The type found from the value overrides the one that came with the entry. Where
            // KindOf returns null, as for a null or a fractional number, the entry keeps its own.
            entry.type = KindOf(entry.Value) ?? entry.type;
        }

        dynamicJsonLangData = record;
    }

    public void CachedVideoSplash(SplashVideoObject record) => splashVideoObject = record;

    public void CachedStatisticData(StatisticObject record) => statisticObject = record;

    public void CachedCurrentSubtopic(CurrentSubtopicID record) => currentSubtopicId = record;

    public void CachedubtopicProgression(QuestionProgressionList record) => progressionList = record;

    public void CachedQuestions(Question40 record) => questionsData = record;

    public void CachedMathTemplate(QuestiondataObject record) => mathTemplateQuestionData = record;

    /// <summary>
    /// The source for the interest lists and for IsDefaultInterest.
    /// </summary>
    public void CachedPlayerInterest(List<PlayerInterestData> record) => playerInterestData = record;

    public void CachedNumbernookDataUpdated(Dictionary<string, string> record) => numberNookKeyValuePair = record;

    /// <summary>
    /// Kept apart from the key and value form above: caching one leaves the other as it was.
    /// </summary>
    public void CachedNumbernookDataUpdatedV2(NumbernookDTO record) => numberNookDTO = record;

    public void CachedConfiguration(BrindleGlobalConfig record) => globalConfig = record;

    public void CachedResetPass(ResetPasswordObj record) => resetPass = record;

    /// <summary>
    /// Grades and their matching ages are both read from these rows.
    /// </summary>
    public void CachedGrades(List<GradeObject> record) => gradeObject = record;

    public void CachedSubjects(List<SubjectObject> record) => subjectObject = record;

    public void CachedForcedUpdate(ForcedUpdateObj record) => forcedUpdateObj = record;

    public void CachedAssetBundle(AssetBundleDTO record) => assetBundleObject = record;

    public void CachedFlagNList(List<LanguageFlag> record) => langFlagObject = record;

    public void CachedVideosListObject(VideoContentDTO record) => videoContentDTO = record;

    public void CachedSelectedNumbernookTopic(SelectedNumbernookTopic record) => selectedNumbernookTopic = record;

    public void CachedTracingProgression(List<TracingProgressionObject> record) => tracingProgressionObject = record;

    /// <summary>
    /// Feeds GetAllAges alone among the age methods; the others read the grade rows.
    /// </summary>
    public void CachedAge(AgeList record) => ageObject = record;

    public void CachedFetchParentalLockData(ParentalGateway record) => parentalGateway = record;

    public void CachedNumbernookData(NumbernookData record) => numberNookData = record;

    /// <summary>
    /// Same record type as the method above but a separate field, so the two can hold different
    /// data at once.
    /// </summary>
    public void CachedNumbernookDataProg(NumbernookData record) => numberNookDataProg = record;

    /// <summary>
    /// The order of the string arms matters. Text that is not an address is taken first, then
    /// addresses containing ".mp4", and what remains counts as an image. The match is
    /// case-sensitive, so an address ending in "clip.mp4" is a video and one ending in "clip.MP4"
    /// an image.
    /// </summary>
    private static ObjectVariableType? KindOf(object? value) =>
        value switch
        {
            int or long => ObjectVariableType.INT,
            string text when !Network.TryParseAddress(text, out _) => ObjectVariableType.STRING,
            string address when address.Contains(".mp4") => ObjectVariableType.STRING_URL_VIDEO,
            string => ObjectVariableType.STRING_URL_IMAGE,
            IList => ObjectVariableType.ARRAY,
            bool => ObjectVariableType.BOOL,
            _ => null,
        };
}
