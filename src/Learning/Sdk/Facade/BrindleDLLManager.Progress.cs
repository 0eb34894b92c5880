/*
 * Works out progress from the cached question batch, the subtopic list and the tracing sets. For a
 * batch, the caller reports the count with AskedQuestionFromSubtopic, asks ChangeSubtopic whether
 * the batch is used up, and then gets the following one from GetNextSubtopic. Tracing questions
 * pass through TracingSet, Characters and Traced, where an unknown set or character turns into an
 * empty value instead of an error.
 */
namespace Marrowvale.Learning.Sdk;

// How far the child has come: in the current batch, along the subtopics, and in tracing.
public sealed partial class BrindleDLLManager
{
    private const string LettersSet = "ABC";
    private const string NumbersSet = "123";

    private List<QuestionProgressionItem> Progression => progressionList?.questionprogressionlist ?? [];

    public string QuestionStyle() => questionsData?.questionStyle ?? "";

    /// <summary>
    /// Clears only this counter; QuestionArea is reset separately by ResetSubtopicQuestionIndex.
    /// </summary>
    public void ResetNoOfAskedQuest() => noOfAskedQuest = 0;

    public void ResetSubtopicQuestionIndex() => QuestionArea.ResetSubtopicQuestionIndex();

    public void AskedQuestionFromSubtopic(int count)
    {
        // Replaces the count and does not add to it: calls with 3 and then 5 leave 5, so pass the
        // total so far.
        noOfAskedQuest = count;
        EngineLog.Info($"AskedQuestionFromSubtopic() :: noOfAskedQuest::: {count}");
    }

    /// <summary>Whether every question of the batch has been asked.</summary>
    public bool ChangeSubtopic()
    {
        // A batch without a list counts as 0 questions and is finished at once. With 10 questions,
        // 9 asked gives false and 10 gives true.
        var total = Cached(questionsData).qList?.Count ?? 0;
        EngineLog.Info($"ChangeSubtopic() :: noOfAskedQuest::: {noOfAskedQuest} total quest {total}");
        return noOfAskedQuest >= total;
    }

    /// <summary>
    /// The subtopic whose sequence number follows the current one's position; after the last, number 0.
    /// </summary>
    public string GetNextSubtopic()
    {
        // The current index plus one serves as the next sequence number, which relies on numbers
        // that count from 0 in list order. With four items, index 1 leads to number 2, and index 3
        // leads to 4, which becomes 0. A current subtopic that is not in the list gives -1 + 1,
        // also 0.
        var next = Progression.FindIndex(item => item.subtopic_id == currentSubtopicId?.Subtopic) + 1;
        var sequence = next == Progression.Count ? 0 : next;
        // Searches by the item's own number, not its place; a number that no item carries gives an
        // empty string.
        return Progression.Find(item => item.sequence == sequence)?.subtopic_id ?? "";
    }

    public bool isSubtopicAvailable(string subtopicID) => Progression.Exists(item => item.subtopic_id == subtopicID);

    /// <summary>
    /// The first in list order, whatever its sequence number.
    /// </summary>
    public string FirstMathSubtopic() => Progression.FirstOrDefault()?.subtopic_id ?? "";

    public string FirstProgSubtopic() => FirstMathSubtopic();

    public string GetLastTracingShape(string? subType) => TracingSet(subType)?.LastSubmitted ?? "";

    /// <summary>The place of the character traced last, counting from 1; 0 when there is none.</summary>
    public int GetLasstSubmittedTracingIndex(string? subType) =>
        Characters(subType).Keys.ToList().IndexOf(GetLastTracingShape(subType)) + 1;

    public List<string> GetTracingABCKeys() => [.. Characters(LettersSet).Keys];

    public List<string> GetTracingNumericKeys()
    {
        var numbers = Characters(NumbersSet);
        foreach (var (key, played) in numbers)
        {
            EngineLog.Info($"Key = {key}, Value = {played}");
        }

        return [.. numbers.Keys];
    }

    /// <summary>
    /// Builds a new dictionary of counts, so a caller may change it without touching the cached
    /// set.
    /// </summary>
    public Dictionary<string, int> GetTracingPlayedDict(string? subType) =>
        Characters(subType).ToDictionary(pair => pair.Key, pair => pair.Value.count);

    public int NoOfTracingCompletion(string? subType, string charcterValue) => Traced(subType, charcterValue).count;

    public bool IsTracingObjectLocked(string? subType, string charcterValue)
    {
        EngineLog.Info($"subtype  {SetName(subType)}  charactervlaue  {charcterValue}");
        return Traced(subType, charcterValue).locked;
    }

    public string GetTraingCharMainAudioClipName(string? subType, string charcterValue) =>
        Traced(subType, charcterValue).mainAudioClip ?? "";

    public string GetTraingCharLetterClipName(string? subType, string charcterValue) =>
        Traced(subType, charcterValue).letterObjClip ?? "";

    public string GetTraingCharPhoneticClipName(string? subType, string charcterValue) =>
        Traced(subType, charcterValue).phoneticClip ?? "";

    public string GetTraingCharObjName(string? subType, string charcterValue) =>
        Traced(subType, charcterValue).objectName ?? "";

    public string GetTraingCharImageName(string? subType, string charcterValue) =>
        Traced(subType, charcterValue).imageName ?? "";

    /// <summary>
    /// A null or empty type stands for the letters, so callers may leave it out.
    /// </summary>
    private static string SetName(string? subType) => string.IsNullOrEmpty(subType) ? LettersSet : subType;

    /// <summary>
    /// The name must match exactly, including case; null when no sets are loaded or none fits.
    /// </summary>
    private TracingProgressionObject? TracingSet(string? subType) =>
        tracingProgressionObject?.Find(set => set.SubSubject == SetName(subType));

    /// <summary>
    /// For a known set this is the cached dictionary itself, so the methods here only read it or
    /// copy from it.
    /// </summary>
    private Dictionary<string, Played> Characters(string? subType) => TracingSet(subType)?.Played ?? [];

    /// <summary>
    /// An unknown character, or one stored with null, gets a fresh Played that is not added to the
    /// set. The character itself must not be null.
    /// </summary>
    private Played Traced(string? subType, string character) =>
        Characters(subType).GetValueOrDefault(character) ?? new Played();
}
