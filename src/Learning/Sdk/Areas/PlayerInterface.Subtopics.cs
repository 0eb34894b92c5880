using System.Text;

namespace Marrowvale.Learning.Sdk;

// Choosing a subtopic, and fetching the path through the subtopics, from the legacy service.
public sealed partial class PlayerInterface
{
    private const int MostNetworkWaits = 10;
    private const float NetworkWaitSeconds = 6;
    private const string SubtopicsFile = "subtopic_id.json";

    private static bool areSubtopicsSaved;

    private int _setPlayerSubThreadId;
    private bool moveToNextSubtopic;
    private bool userExhaustedAllSubtopicID;
    private int numberOfSubtopics;

    public List<Subtopic_ID> subtopic_ID { get; private set; } = [];

    public static bool isSubtopicIDsSaved() => areSubtopicsSaved;

    public int NumbersOfSubtopic() => numberOfSubtopics;

    public bool HasToMoveNextSubtopic(bool value) => moveToNextSubtopic = value;

    public bool MoveToNextSubtopic() => moveToNextSubtopic;

    public void SetSubtopicIDAreExhausted(bool value) => userExhaustedAllSubtopicID = value;

    public bool AllSubtopicIDsAreExhausted() => userExhaustedAllSubtopicID;

    /// <summary>There is nothing to clear on the device, and the callback is never called.</summary>
    public void ClearPlayerIDSAttachToPlayer(Player? p, Action? callback) =>
        EngineLog.Info("<color=green>ClearPlayerIDSAttachToPlayer INITIATED</color>");

    public Subtopic? GetPlayerSubtopic() =>
        GetPlayer() is { } player ? QuestionManager.Instance.GetCurrentSubtopic(player) : null;

    public int GetCurrentSubtopicQuestionsCount() =>
        QuestionManager.Instance.CountOFQuestionsINSUbtopic(GetPlayer()?.subtopicId);

    /// <summary>
    /// Waits up to a minute for a network. A newer call takes over, and this one then ends without a word.
    /// </summary>
    public IEnumerator SetPlayerSubtopic(
        string? subtopicId,
        string deviceIdentifier,
        string? token,
        Subject.SubjectType subject,
        string sdkVersion,
        string deviceLanguage,
        Action<string> OnInfo,
        Action<string, object> OnError
    )
    {
        BrindleLog.write("SetPlayerSubtopic called subtopicId = " + subtopicId, BrindleLogType.Debug);
        if (string.IsNullOrEmpty(subtopicId))
        {
            OnError(
                "SetPlayerSubtopic, subtopicId is null or empty.",
                $"subtopicId: {subtopicId} deviceIdentifier: {deviceIdentifier} subject: {subject}. "
                    + "The string parameter subtopicId cannot be null or empty when calling SetPlayerSubtopic."
            );
        }

        if (GetPlayer() is not { } player)
        {
            OnError("SetPlayerSubtopic, no player to update.", NoPlayerDetails);
            yield break;
        }

        ChangePlayer(current => current.subtopicId = subtopicId);
        var generation = ++_setPlayerSubThreadId;
        for (
            var waits = 0;
            generation == _setPlayerSubThreadId && waits < MostNetworkWaits && !CheckConnection();
            waits++
        )
        {
            yield return Wait.Seconds(NetworkWaitSeconds);
        }

        if (generation == _setPlayerSubThreadId && !LegacyAnswer.IsOffline(OnInfo))
        {
            yield return UpdateAfterDownload(
                QuestionManager.Instance.DownloadQuestionsForSubtopic(subtopicId),
                () =>
                    Manager.UpdatePlayer(
                        player,
                        deviceIdentifier,
                        token,
                        Backend.BrindleGameName,
                        sdkVersion,
                        subject,
                        deviceLanguage
                    ),
                OnError
            );
        }
    }

    public void FetchSubtopicsProgression(
        string grade,
        string subject,
        string language,
        Action<string> OnError,
        Action OnSuccess
    )
    {
        EngineLog.Info("FetchSubtopicsProgression");
        StartRoutine(SubtopicsProgressionRoutine(grade, subject, language, OnError, OnSuccess));
    }

    /// <summary>
    /// A failed request calls neither callback; an answer that cannot be kept or read calls the error one.
    /// </summary>
    public IEnumerator SubtopicsProgressionRoutine(
        string grade,
        string subject,
        string language,
        Action<string> OnError,
        Action OnSuccess
    ) =>
        LegacyAnswer.Await(
            Manager.GetQuestionProgression(grade, subject, language),
            json => KeepProgression(json, OnError, OnSuccess)
        );

    public List<Subtopic_ID> DeserializeSubtopicIDsFile(string data)
    {
        var subtopics = RecordJson.ReadLenient<List<Subtopic_ID>>(data);
        numberOfSubtopics = subtopics.Count;
        EngineLog.Info("DeserializeSubtopicIDsFile to store data  ");
        return subtopics;
    }

    public Subtopic_ID[] DeserializeSubtopicIDsFileArray(string data) => [.. DeserializeSubtopicIDsFile(data)];

    internal static IEnumerator UpdateAfterDownload(
        WebCall? download,
        Func<WebCall> startUpdate,
        Action<string, object> onError
    )
    {
        yield return download;
        if (download?.Succeeded() != true)
        {
            download?.LogError();
            onError("SetPlayerSubtopic (download qestions), response error.", LegacyAnswer.Details(download));
            yield break;
        }

        SaveQuestionsInBackground(download.Text);
        var update = startUpdate();
        yield return update;
        if (update.Succeeded())
        {
            yield break;
        }

        update.LogError();
        if (CheckConnection())
        {
            onError("SetPlayerSubtopic (update player), response error.", LegacyAnswer.Details(update));
        }
    }

    private static void SaveQuestionsInBackground(string questions)
    {
        var manager = QuestionManager.Instance;
        new Thread(() => Guard.Run(() => manager.SaveQuestionsForSubtopic(questions))) { IsBackground = true }.Start();
    }

    private void KeepProgression(string json, Action<string> onError, Action onSuccess)
    {
        try
        {
            StoredSettings.Learning.SetText(SdkKeys.AllSubtopics, json);
            AtomicFile.Write(DataFolder.PathOf(SubtopicsFile), Encoding.UTF8.GetBytes(json));
            EngineLog.Info("Subtoptics JSON:: " + SecretMask.Body(json));
            subtopic_ID = DeserializeSubtopicIDsFile(json);
            areSubtopicsSaved = true;
            onSuccess();
        }
        catch (Exception failure)
        {
            onError(failure.Message);
            EngineLog.Error("Exception in FetchSubtopicsProgression:: " + failure.Message);
        }
    }
}
