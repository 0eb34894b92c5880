/*
 * Fetches progress figures on a background thread and turns them into bars and stars on the rows
 * of the list screen. StartShowTopics builds the topic tiles and starts FetchStats, which copies
 * the view's state, lets a worker fill its own variables and applies them back in the routine.
 * Rows are matched to figures by the name that AddRow stored in them. Shares run from 0 to 1 for
 * the bars and are multiplied by 100 for the star thresholds.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Hub;

// The bars and stars of the list screen.
public sealed partial class BrindleNumbernook
{
    /// <summary>
    /// Holds 1 once the topic tiles have been shown with their figures, so that the loading
    /// pictures stay off in later sessions. OnFirstFrame reads it back.
    /// </summary>
    private const string StatsShownKey = "BrindleStatsDownloadedFirstTime";
    /// <summary>
    /// A subtopic with fewer answers earns no star, however many of them are correct.
    /// </summary>
    private const int AnswersForAStar = 5;
    private const double SecondStarPercent = 60;
    private const double ThirdStarPercent = 80;

    private List<Operation>? _mainTopics;
    private List<Level>? _levels;
    /// <summary>
    /// Number of the newest fetch. A fetch that finds another number here when its worker ends
    /// drops its result.
    /// </summary>
    private int _currentThread;
    private bool _statsDownloaded;
    private bool _statsDownloadedFirstTime;

    public bool IsStatsDownloaded() => _statsDownloaded;

    /// <summary>Asks for the open view's figures off the main thread. Only the newest fetch is applied.</summary>
    public IEnumerator FetchStats()
    {
        // The view's names, the player's level and both lists are copied before the thread starts,
        // so the worker answers for the view that was open at this moment even if the user moves
        // on.
        var number = ++_currentThread;
        var topic = _topicName;
        var openLevel = _levelName;
        var playerLevel = ProgrammingLevel();
        var topics = _mainTopics;
        var levels = _levels;
        var success = true;
        var worker = new Thread(Fill) { IsBackground = true };
        worker.Start();
        do
        {
            // The variables are read only after the thread has ended, so the worker is no longer
            // writing to them.
            yield return Wait.Seconds(PollSeconds);
        } while (worker.IsAlive);

        if (!success || number != _currentThread)
        {
            yield break;
        }

        // A fetch fills at most one of the two lists. The other is written back as it was copied,
        // and with both a topic and a level open neither is fetched.
        _mainTopics = topics;
        _levels = levels;
        if (_topicName == "")
        {
            UpdateStats(_mainTopics);
        }
        else if (_levelName == "" && _mainTopics != null)
        {
            UpdateTopicStats(_mainTopics, _topicNameText.Text);
        }

        // Fills the fetch's own variables, so that a slow one cannot overwrite a newer one's figures.
        void Fill()
        {
            try
            {
                if (topic == "")
                {
                    topics = GetTopics(true);
                }
                else if (openLevel == "")
                {
                    levels = GetLevels(topic, true, _unlockLevel, playerLevel);
                }
            }
            catch (Exception error)
            {
                success = false;
                EngineLog.Info(
                    $"Error in FillStatsForCurrentTopics: {error.Message} with stack trace: {error.StackTrace}"
                );
            }
        }
    }

    public IEnumerator StartShowTopics()
    {
        _statsDownloaded = false;
        var subject = PlayerSubject;
        yield return Wait.EndOfFrame;
        ShowTopics(true);
        StartRoutine(FetchStats());
        // If the player's subject changed during the wait, the routine stops here, with
        // _statsDownloaded still false and the working screen left alone.
        if (subject != PlayerSubject)
        {
            yield break;
        }

        _statsDownloaded = true;
        Overlay.ToggleWorkingScreen(false);
        // Tiles made before this point carry a visible LoadImage. It is hidden once, and the
        // stored flag makes InstantiateTopicButton leave it off from then on.
        if (!_statsDownloadedFirstTime)
        {
            Array.ForEach(Rows(), row => ImageOf(row.Node, "LoadImage").Enabled = false);
            StoreStatsShown(true);
        }
    }

    public void UpdateStats(List<Operation>? topics)
    {
        foreach (var row in Rows())
        {
            foreach (var topic in topics?.FindAll(topic => topic.LocalisedName == row.Name) ?? [])
            {
                var share = IsProgramming ? ProgrammingShare() : ShareCovered(topic);
                // StarsFor gives at least one star, so a topic without progress must be skipped
                // here. With 3 of 12 levels covered the text is "3 / 12", the bar a quarter wide,
                // and 25 percent lights one star.
                if (share > 0)
                {
                    LabelOf(row.Node, "ProgressText").Text =
                        $"{topic.LevelsCovered.AsText()} / {topic.LevelsTotal.AsText()}";
                    ShowBar(row.Node["Progress"], share);
                    LightStars(row.Node, StarsFor(share * 100));
                }
            }
        }
    }

    /// <summary>
    /// A row without a level number is a subtopic row and is looked up by name. Levels that do not
    /// match give 0, which lights nothing, so going through all of them leaves the matching stars
    /// standing.
    /// </summary>
    public void UpdateStats(List<Level>? levels)
    {
        foreach (var row in Rows())
        {
            foreach (var level in levels ?? [])
            {
                LightStars(row.Node, row.LevelNumber is null ? SubtopicStars(level, row.Name) : LevelStars(level, row));
            }
        }
    }

    public void UpdateTopicStats(List<Operation>? topics, string name)
    {
        // Programming uses the player's level in place of the topic's counts. Otherwise the last
        // topic of that name with a share above 0 counts, and a missing list or match gives an
        // empty bar.
        var share =
            topics != null && IsProgramming
                ? ProgrammingShare()
                : topics?.Where(topic => topic.LocalisedName == name).Select(ShareCovered).LastOrDefault(s => s > 0);
        ShowBar(_levelsTop["Progress"], share ?? 0);
    }

    public void ResetLevelsTopProgress(string name) => UpdateTopicStats(_mainTopics, name);

    /// <summary>
    /// Counts the levels already passed, so level 1 gives 0 and level 4 gives three parts of
    /// LastProgrammingLevel. The 1.0 keeps the division from being cut to whole numbers.
    /// </summary>
    private static double ProgrammingShare() => (ProgrammingLevel() - 1.0) / LastProgrammingLevel;

    /// <summary>
    /// Both counts must be at least 1, which rules out a division by zero. The cast matters: 3 of
    /// 12 is 0.25, where whole-number division would give 0.
    /// </summary>
    private static double ShareCovered(Operation topic) =>
        topic is { LevelsTotal: >= 1, LevelsCovered: >= 1 } ? (double)topic.LevelsCovered / topic.LevelsTotal : 0;

    /// <summary>
    /// The limits belong to the higher step: 60 gives two stars, 80 gives three, and anything below
    /// 60 gives one, even 0. Callers must therefore sort out missing progress first.
    /// </summary>
    private static int StarsFor(double percent) =>
        percent switch
        {
            >= ThirdStarPercent => 3,
            >= SecondStarPercent => 2,
            _ => 1,
        };

    private static int LevelStars(Level level, BrindleTopic row) =>
        level.LevelNumber == row.LevelNumber ? level.Stars : 0;

    /// <summary>
    /// Takes the best result if the name occurs more than once. Five answers at 80 percent give
    /// three stars, four answers at 100 percent give none. DefaultIfEmpty supplies a 0, since Max
    /// would throw on an empty sequence.
    /// </summary>
    private static int SubtopicStars(Level level, string name) =>
        (level.SubtopicStats ?? [])
            .Where(subtopic => subtopic.LocalisedName == name && subtopic.AnswersCount >= AnswersForAStar)
            .Select(subtopic => StarsFor(subtopic.CorrectAnswersPercent))
            .DefaultIfEmpty()
            .Max();

    /// <summary>
    /// Only switches stars on, so a later call with fewer stars does not take any away. With 0 the
    /// background stays as it was too.
    /// </summary>
    private static void LightStars(Node row, int stars)
    {
        for (var star = 1; star <= Math.Min(stars, 3); star++)
        {
            ImageOf(row, "StarBackground").Enabled = true;
            ImageOf(row, "Star " + star.AsText()).Enabled = true;
        }
    }

    // The bar is a window of changing width onto a picture of full width.
    private static void ShowBar(Node bar, double share)
    {
        var full = bar.Children[0].Get<UiImage>()!;
        // A share of 0.25 over a picture 400 wide makes a window 100 wide. At 0 the clip and the
        // picture are both turned off.
        bar.UiRect.Size = new((float)(share * full.Rect.Width), bar.UiRect.Height);
        bar.Get<UiClip>()!.Enabled = full.Enabled = share > 0;
    }

    private void StoreStatsShown(bool shown)
    {
        _statsDownloadedFirstTime = shown;
        Settings.SetInt(StatsShownKey, shown ? 1 : 0);
        Settings.Save();
    }
}
