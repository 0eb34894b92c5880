/*
 * Answers the hub's topic and level queries from fixed data, so that the list screen shows the
 * same content at each run. Topics come from one table, whatever the player, and the three level
 * queries fit together: 1 to 3 below, 4 to 6 in the grade, 7 to 9 above. Grade, player and
 * unlocking do not change the answers.
 */
using Brindle.Core.Entities;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Playing;

/// <summary>Topics and levels for the hub's list screen.</summary>
internal class SampleTopics : ITopicQueries
{
    /// <summary>
    /// Covered counts out of the 5 levels that GetOperations gives each topic, so Tutorials is
    /// complete, Division untouched and the rest lie between.
    /// </summary>
    private static readonly (string Name, int Covered)[] Topics =
    [
        ("Addition", 4),
        ("Subtraction", 3),
        ("Tutorials", 5),
        ("Geometry", 1),
        ("Division", 0),
    ];

    /// <summary>
    /// Virtual, so a subclass can serve other topics and keep these levels. Without stats, each
    /// topic reports 0 covered but still 5 in total.
    /// </summary>
    public virtual List<Operation>? GetOperations(bool includeStats, Player? player) =>
        [
            .. Topics.Select(topic => new Operation
            {
                LocalisedName = topic.Name,
                EnglishName = topic.Name,
                LevelsCovered = includeStats ? topic.Covered : 0,
                LevelsTotal = 5,
            }),
        ];

    public List<Level>? GetLevels(
        string operationName,
        Player? player,
        bool includeStats,
        bool levelUnlock,
        int playerLevel
    ) =>
        [
            new()
            {
                // Only this level has stars and subtopics; 5 and 6 set nothing but their number.
                LevelNumber = 4,
                Stars = includeStats ? 2 : 0,
                SubtopicStats =
                [
                    new()
                    {
                        Id = "ten",
                        LocalisedName = "Up to ten",
                        EnglishName = operationName,
                        AnswersCount = 5,
                        CorrectAnswersPercent = 80,
                    },
                    new()
                    {
                        Id = "doubles",
                        LocalisedName = "Doubles",
                        EnglishName = operationName,
                        AnswersCount = 4,
                        CorrectAnswersPercent = 100,
                    },
                ],
            },
            new() { LevelNumber = 5 },
            new() { LevelNumber = 6 },
        ];

    public List<LevelRange>? GetLowerGradeLevels(int grade, string operationName) =>
        [new() { LevelStart = 1, LevelEnd = 3 }];

    public List<LevelRange>? GetHigherGradeLevels(int grade, string operationName, bool levelUnlock, Player? player) =>
        [new() { LevelStart = 7, LevelEnd = 9 }];
}
