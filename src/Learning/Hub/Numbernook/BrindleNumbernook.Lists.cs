/*
 * Fills one scroll list with topics, then with the levels of a topic, and folds subtopics out
 * below a level. ShowTopics, SelectTopic and SelectLevel are the three stages; they share the rows
 * and the names of the open topic and level, and they paint the statistics already held.
 * SelectTopic and NewGradeShowTopics also start a fetch of fresh ones. The row for starting
 * anywhere skips the other stages and goes through PlayAnyTopic straight to StartPlay.
 */
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;

namespace Marrowvale.Learning.Hub;

// The list screen: topics, then a topic's levels, then a level's subtopics.
public sealed partial class BrindleNumbernook
{
    private const string Tutorials = "Tutorials";
    private const int LastProgrammingLevel = 20;

    public UiLabel _topicNameText = null!;
    public string TopicNameTobeLocalised = "";
    public bool _unlockLevel;

    private Node _contentPanel = null!;
    private UiImage _levelsImage = null!;
    /// <summary>
    /// The grade at the time random play was last started; ShowTopics builds the picture name of
    /// the start row from it.
    /// </summary>
    private int _randomGrade = UnknownGrade;
    private string _topicName = "";
    /// <summary>
    /// Holds the number of the unfolded level as text, not a title. SelectLevel compares it to tell
    /// a second tap from a first.
    /// </summary>
    private string _levelName = "";

    /// <summary>Where the lists come from: the statistics area, unless another source is given.</summary>
    public ITopicQueries Queries
    {
        // The fallback is looked up on each read, so setting null returns to the statistics area.
        get => _queries ?? StatisticInterface.GetInstance;
        set => _queries = value;
    }

    private ITopicQueries? _queries;

    private static string StartHere => Localise(TopicLooks.StartHereKey);

    public List<Operation>? GetTopics(bool includeStats) => Queries.GetOperations(includeStats, OlderPlayer);

    public List<Level>? GetLevels(string topicName, bool includeStats, bool levelUnlock, int playerLevel) =>
        Queries.GetLevels(topicName, OlderPlayer, includeStats, levelUnlock, playerLevel);

    /// <summary>
    /// A topic without a label key leaves the previous text in place.
    /// </summary>
    public void ChangetopicNametolocalised(string? topicName) =>
        TopicNameTobeLocalised = TopicLooks.LabelKey(topicName) is { } key ? Localise(key) : TopicNameTobeLocalised;

    public Sprite? GetSpriteFromTopicName(string? topicName) => TopicLooks.Picture(topicName);

    public void SetTopicNameText(string text) => _topicNameText.Text = text;

    public void TopicBack()
    {
        HubCalls.Click();
        ShowTopics(true);
    }

    public void NewGradeShowTopics()
    {
        // Both belong to the old grade. They are dropped before the list is drawn, so the rows are
        // not painted with outdated statistics.
        _mainTopics = null;
        _levels = null;
        ShowTopics(true);
        StartRoutine(FetchStats());
    }

    public void ShowTopics(bool clearPanel)
    {
        if (clearPanel)
        {
            _topicName = "";
            _levelName = "";
            ClearRows();
        }

        ShowHeader(ofLevels: false);
        var topics = GetTopics(false) ?? [];

        // With nothing to list, the subject pages stay in view.
        _scrollView.SetActive(topics.Count > 0);
        // Programming has no start row. In other subjects it comes first and is outlined while
        // random play is on.
        if (topics.Count > 0 && !IsProgramming)
        {
            var grade = "Grade" + _randomGrade.AsText();
            InstantiateTopicButton(StartHere, grade, topics[0].EnglishName, outline: BrindleQuestionsBase.RandomTopics);
        }

        var highlighted = HighlightedTopic();
        // Tutorials is filtered out by its English name, which does not change with the language,
        // while the outline is matched by localised name.
        foreach (var topic in topics.Where(topic => topic.EnglishName != Tutorials))
        {
            var name = topic.LocalisedName ?? "";
            InstantiateTopicButton(name, null, topic.EnglishName, outline: name == highlighted);
        }

        _levels = null;
        UpdateStats(_mainTopics);
    }

    public void ShowLeveTopData()
    {
        ReadGrade();
        _playerGradeLevelsText.Text = NumberedGrade();
        ShowHeader(ofLevels: true);
    }

    public void SelectTopic(string name, string? englishname)
    {
        // Compared with the localised text, so the start row must be created and tapped under the
        // same language.
        if (name == StartHere)
        {
            PlayAnyTopic(name);
            return;
        }

        HubCalls.Click();
        // Has to come before SetTopicNameText, which shows the text this call stores.
        ChangetopicNametolocalised(englishname);
        SetTopicNameText(TopicNameTobeLocalised);
        _topicName = name;
        ShowLeveTopData();
        ClearRows();
        _levelsImage.Sprite = GetSpriteFromTopicName(englishname);
        if (!Controller.IsPortraitMode)
        {
            _contentPanel.UiRect.AnchoredPosition = Vec2.Zero;
        }

        ListLevels(name, englishname ?? "");
        // Paints the statistics already held, so there is something to see while the fetch runs.
        UpdateTopicStats(_mainTopics, name);
        StartRoutine(FetchStats());
    }

    public void SelectLevel(Node topicButton, string name, string id, string lvlNumber)
    {
        HubCalls.Click();
        // Folds everything up first: subtopic rows, which have no level number, are destroyed, and
        // level rows only lose their open outline.
        foreach (var row in Rows())
        {
            if (row.LevelNumber is null)
            {
                row.Node.Destroy();
            }
            else
            {
                OutlineLevel(row.Node, false);
            }
        }

        // A second tap on the open level ends here, with its subtopics already removed. Forgetting
        // the level lets a third tap open it again.
        if (_levelName == id)
        {
            _levelName = "";
            return;
        }

        _levelName = id;
        OutlineLevel(topicButton, true);
        var level = LevelsOf(name).Find(level => level.LevelNumber.AsText() == id);
        foreach (var (index, subtopic) in (level.SubtopicStats ?? []).Index())
        {
            var row = InstantiateSubtopicButton(
                name,
                subtopic.LocalisedName,
                subtopic.EnglishName,
                subtopic.Id ?? "",
                topicButton.Get<UiToggleGroup>(),
                lvlNumber
            );
            // Puts the subtopics directly below their level in order: with the level at position
            // 2, three subtopics go to 3, 4 and 5.
            row.SiblingIndex = topicButton.SiblingIndex + index + 1;
        }

        UpdateStats(_levels);
    }

    private static string HighlightedTopic()
    {
        if (BrindleQuestionsBase.RandomTopics)
        {
            // Programming has no start row to highlight, so random play is shown on the movement
            // topic.
            return IsProgramming ? Localise(TopicLooks.MovementKey) : StartHere;
        }

        return PlayerInterface.GetInstance.GetPlayerSubtopic()?.operation?.localisedName ?? "";
    }

    private static void OutlineLevel(Node row, bool open)
    {
        // Rows without an outline are skipped; in the others exactly one of the two images is on.
        if (row.Find("Outline") != null)
        {
            ImageOf(row, "Outline").Enabled = open;
            ImageOf(row, "OutlineEmpty").Enabled = !open;
        }
    }

    private void ShowHeader(bool ofLevels)
    {
        _topicsTop.OrNull()?.SetActive(!ofLevels);
        _levelsTop.OrNull()?.SetActive(ofLevels);
    }

    /// <summary>
    /// A null answer becomes an empty list, so callers can search and convert it without a test.
    /// </summary>
    private List<Level> LevelsOf(string topic) => GetLevels(topic, false, _unlockLevel, ProgrammingLevel()) ?? [];

    private void PlayAnyTopic(string name)
    {
        BrindleQuestionsBase.RandomTopics = true;
        _randomGrade = _grade;
        // Looks only at the first level. If the list is null or empty, or that level has no
        // subtopics, _subtopicId keeps its value.
        if (GetLevels(name, false, _unlockLevel, 0) is [{ SubtopicStats: [var first, ..] }, ..])
        {
            _subtopicId = first.Id ?? "";
        }

        StartPlay();
    }

    private void ListLevels(string name, string englishName)
    {
        var numbers = LevelsOf(name).ConvertAll(level => level.LevelNumber);
        // Ranges of lower grades are added before the grade's own levels and those of higher
        // grades after them, which gives the order of the rows.
        Queries.GetLowerGradeLevels(_grade, englishName)?.ForEach(range => AddLocked(range.LevelStart, range.LevelEnd));
        // In programming only the newest level can be opened. Levels 1 to 5 become a locked row "1
        // - 4" and a playable 5; levels 3 and 4 become "3 - 3" and 4. A single level gets no
        // locked row.
        if (IsProgramming && numbers.Count >= 2)
        {
            AddLocked(numbers[0], numbers[^2]);
            numbers = [numbers[^1]];
        }

        foreach (var number in numbers.Select(number => number.AsText()))
        {
            InstantiateLevelButton(number, name, number, englishName, number, interactable: true);
        }

        // Left out only for a programming player at level 20, the last one, who has no higher
        // levels to come. The fallback of 0 keeps an unknown level from matching.
        if (!IsProgramming || ProgrammingLevel(fallback: 0) != LastProgrammingLevel)
        {
            Queries
                .GetHigherGradeLevels(_grade, englishName, _unlockLevel, OlderPlayer)
                ?.ForEach(range => AddLocked(range.LevelStart, range.LevelEnd));
        }

        // One row stands for the whole range: it is identified by the first number, shows both
        // ends and cannot be pressed.
        void AddLocked(int first, int last)
        {
            var range = $"{first.AsText()} - {last.AsText()}";
            InstantiateLevelButton(first.AsText(), name, range, englishName, range, interactable: false);
        }
    }
}
