using Brindle.Core.Entities.NumberNook;

namespace Marrowvale.Learning.Sdk;

// The maths hub: the topic list, the older tree of operations and levels, and the table of topic names.
public sealed partial class BrindleDLLManager
{
    private const int PreschoolOperations = 1;
    private const int PreschoolLevels = 2;
    private const string TutorialsOperation = "Tutorials";

    public List<string> GetAllTopics() => Texts(numberNookDTO?.data, item => item.topic);

    public List<int> GetNumbernookTopicSequence() => Each(numberNookDTO?.data, item => item.sequence);

    public int GetTopicSequence(string topicName) =>
        First(numberNookDTO?.data, item => item.topic == topicName).sequence;

    public Dictionary<string, string> GetSubtopics(int passSequence) =>
        numberNookDTO?.data?.Find(item => item.sequence == passSequence)?.subtopic ?? [];

    public Dictionary<string, string> GetSubtopics(string passTopicName) =>
        numberNookDTO?.data?.Find(item => item.topic == passTopicName)?.subtopic ?? [];

    public string SelectedNumbernookTopicID() => selectedNumbernookTopic?.subtopic_id ?? "";

    public string SelectedNumbernookTopicName() => selectedNumbernookTopic?.subtopic_name ?? "";

    public string SubtopicSavedByNumbernook() => StoredSettings.Learning.GetText(SdkKeys.CurrentPlayerSubtopicId);

    public List<string> OperationList() => OfferedToPlayer(numberNookDataContainer.Keys, PreschoolOperations);

    public List<string> OperationListProg() => [numberNookDataContainerProg.Keys.FirstOrDefault("")];

    public List<string> OperationLevels(string operation) =>
        numberNookDataContainer.TryGetValue(operation, out var levels)
            ? OfferedToPlayer(levels.Keys, PreschoolLevels)
            : [];

    public List<string> OperationLevelsSUbtopicName(string operation, int levelNumber)
    {
        if (numberNookDataContainer.TryGetValue(operation, out var levels))
        {
            EngineLog.Info("kvp.key:: " + operation);
            EngineLog.Info($"kvp.key:: {levels.Count}");
        }

        var subtopics = SubtopicsOfLevel(operation, levelNumber);
        if (subtopics != null)
        {
            EngineLog.Info($"empList[i]:: {levelNumber}  levelNumber  {levelNumber}");
            EngineLog.Info($"data:: {subtopics.Count}");
        }

        return Texts(subtopics, subtopic => subtopic.subtopic_name);
    }

    public List<string> OperationLevelsSUbtopicID(string operation, int levelNumber) =>
        Texts(SubtopicsOfLevel(operation, levelNumber), subtopic => subtopic.subtopic_id);

    public string FetchSubtopicForNumbernook(string operation, int levelNumber, int index) =>
        SubtopicsOfLevel(operation, levelNumber)?.ElementAtOrDefault(index)?.subtopic_id ?? "";

    public string SavedSubtopicNumbernook(string operation, int levelNumber, int index)
    {
        var subtopicId = FetchSubtopicForNumbernook(operation, levelNumber, index);
        StoredSettings.Learning.SetText(SdkKeys.CurrentPlayerSubtopicId, subtopicId);
        return subtopicId;
    }

    public string GetDefaultProgSubtopic() => FetchSubtopicForNumbernook(TutorialsOperation, levelNumber: 1, index: 0);

    public string GetMathsOperationName(string subtopicId) =>
        OperationList()
            .LastOrDefault(
                operation =>
                    numberNookDataContainer[operation]
                        .Values.Any(level => level.Exists(s => s.subtopic_id == subtopicId)),
                ""
            );

    public List<string> GetNumbernookKeys() => Each(numberNookKeyValuePair, pair => pair.Key);

    public List<string> GetNumbernookValues() => Each(numberNookKeyValuePair, pair => pair.Value);

    public string? GetNumbernookKeyFromValue(string value) =>
        numberNookKeyValuePair?.FirstOrDefault(pair => pair.Value == value).Key;

    private List<string> OfferedToPlayer(IEnumerable<string> names, int preschoolLimit) =>
        [.. IsMathSubject() ? names : names.Take(preschoolLimit)];

    private List<NumbernookTopicData>? SubtopicsOfLevel(string operation, int levelNumber) =>
        numberNookDataContainer.GetValueOrDefault(operation)?.GetValueOrDefault(levelNumber.AsText());
}
