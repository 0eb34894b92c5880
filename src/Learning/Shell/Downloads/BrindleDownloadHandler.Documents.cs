/*
 * Reads, stores and hands out JSON documents, turning each into a typed object for a callback.
 * GetJsonData takes text from the server or the caller and passes it to ReadAndWriteJson, which
 * chooses between the stored copy and the new text. The two offline loaders go through
 * LoadOffline, which falls back on text from the catalog. Some paths end without calling back, so
 * a caller must not wait on an answer unconditionally.
 */
using System.Text;
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

// Versioned JSON documents that are kept in the data folder.
public sealed partial class BrindleDownloadHandler
{
    public const string USERFLOWJSON = "brindle_screen";
    public const string HOMESCREENJSON = "HomeScreenGames";

    /// <summary>
    /// Stands for text that is not a JSON object or has no whole-number version. Two such documents
    /// compare as equal, -1 to -1.
    /// </summary>
    private const int NoVersion = -1;

    /// <summary>The member "version" of a file, or of the text itself when it names no file.</summary>
    public static int GetJsonVersion(string fileOrJson) =>
        (UntypedJson.TryRead(ReadText(fileOrJson) ?? fileOrJson) as JsonTable)
            ?.GetValueOrDefault("version")
            .AsWholeNumber()
        ?? NoVersion;

    /// <summary>
    /// A missing file is read as "{}", so the callback still gets an object, built from no members.
    /// </summary>
    public static void ReturnScreenObj<T>(string file, Action<T> callback) =>
        callback(RecordJson.Read<T>(ReadText(file) ?? "{}"));

    public void WriteFileToDisk(string path, byte[] bytes, Action? done) =>
        StartRoutine(DownloadedFiles.Write(path, bytes, done));

    /// <summary>
    /// UTF-8 must match ReadText, which decodes the same files.
    /// </summary>
    public void WriteFileToDisk(string path, string text, Action? done) =>
        WriteFileToDisk(path, Encoding.UTF8.GetBytes(text), done);

    /// <summary>Answers only when there is no network.</summary>
    public void LoadScreensData(Action<ScreenObj> callback) =>
        LoadOffline(USERFLOWJSON, callback, markWhenWritten: false);

    /// <inheritdoc cref="LoadScreensData"/>
    public void LoadHomeScreensData(Action<HomeScreenObj> callback) =>
        LoadOffline(HOMESCREENJSON, callback, markWhenWritten: true);

    public void LoadScreensDataOnBoardingPageSpecific(Action<PageData> callback, string json) =>
        callback(RecordJson.Read<PageData>(json));

    /// <summary>
    /// Runs as a routine. If the request fails, the callback is not called.
    /// </summary>
    public IEnumerator WaitToDownload(string url, Action<PageData> callback)
    {
        var request = WebCall.Get(url);
        yield return request.Send();
        EngineLog.Info("Page specific= " + request.Text);
        if (request.Error == "")
        {
            LoadScreensDataOnBoardingPageSpecific(callback, request.Text);
        }
    }

    /// <summary>
    /// Needs gameId, which is empty until OnFirstFrame copies it from the settings.
    /// </summary>
    public void GetGameJson(string jsonName, Action<string> callback) =>
        SetupInterface.GetInstance.GetGameJson(gameId, jsonName, callback);

    public void GetJsonData<T>(
        string jsonName,
        Action<T> callback,
        bool verifyVersion,
        bool autoFetch,
        string json = ""
    )
    {
        if (autoFetch)
        {
            // With autoFetch on, the json argument is ignored, and without a network the callback
            // is not called.
            IsInternetAvailable(online =>
            {
                if (online)
                {
                    GetGameJson(jsonName, answer => ReadAndWriteJson(answer, jsonName, verifyVersion, callback));
                }
            });
        }
        else if (json == "")
        {
            EngineLog.Error("Since autofetch is set to false. Please pass a valid json");
        }
        else
        {
            ReadAndWriteJson(json, jsonName, verifyVersion, callback);
        }
    }

    /// <summary>Answers with the stored document, unless there is none or the given one has another version.</summary>
    public void ReadAndWriteJson<T>(string json, string jsonName, bool verifyVersion, Action<T> callback)
    {
        // The name is used as given; LoadOffline adds ".json", so the same name leads to a
        // different file there.
        var file = DataFolder.PathOf(jsonName);
        // Any difference in version replaces the file, a lower one too: stored 3 and given 4
        // writes the new text, 3 and 3 answers from disk. With verifyVersion off, an existing file
        // wins and the given text is dropped.
        if (File.Exists(file) && (!verifyVersion || GetJsonVersion(json) == GetJsonVersion(file)))
        {
            ReturnScreenObj(file, callback);
            return;
        }

        WriteFileToDisk(
            file,
            json,
            () =>
            {
                EngineLog.Info("Writing of file done at = " + file);
                callback(RecordJson.Read<T>(json));
            }
        );
    }

    private static string? ReadText(string file) =>
        DownloadedFiles.Read(file) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    private void LoadOffline<T>(string name, Action<T> callback, bool markWhenWritten) =>
        IsInternetAvailable(online =>
        {
            var file = DataFolder.PathOf(name + ".json");
            if (online)
            {
                return;
            }

            // The document's name doubles as a setting that marks the file as already written.
            if (BrindlePlayerPrefs.HasKey(name))
            {
                ReturnScreenObj(file, callback);
                return;
            }

            // Without the mark, the file is written again from the catalog, or as "{}" if that has
            // no text.
            WriteFileToDisk(
                file,
                Catalog.LoadText(name) ?? "{}",
                () =>
                {
                    if (markWhenWritten)
                    {
                        // Set only in the write's completion callback, so that the mark does not
                        // precede the file.
                        BrindlePlayerPrefs.SavePrefs(name, 1);
                    }

                    ReturnScreenObj(file, callback);
                }
            );
        });
}
