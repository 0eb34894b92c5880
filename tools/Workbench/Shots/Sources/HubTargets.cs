/*
 * Sets up pictures of the parents' screen, the hub and the promotion panels for a learner signed
 * in at grade 3. List names them and hands an opening action to Screen, which wraps it in a pair
 * of targets, English and Spanish, that share the same steps. Nothing is played until a target is
 * opened; then the action runs between two short runs of the world. The Show methods fill panels
 * with made-up figures, either through a canned web reply or by calling the panel's own update
 * methods.
 */
using Brindle.Core.Entities.Statistic;
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Hub;
using static Marrowvale.Playing.HubSteps;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>The parents' screen, the hub and the panels around them, each also in Spanish as "NAME-es".</summary>
internal sealed class HubTargets : ITargetSource
{
    /// <summary>
    /// Serves as the reply to "/statistics"; the four weeks fall from 88 to 35, so the graph has a
    /// clear slope to draw.
    /// </summary>
    private const string BusyMonth = """
        {"subjectStat":[{"subject":"math","amount":148,"correct":76},{"subject":"preschool","amount":23,"correct":100}],
         "weekStat":[{"week":1,"correct":88},{"week":2,"correct":74},{"week":3,"correct":61},{"week":4,"correct":35}]}
        """;

    public IEnumerable<Target> List() =>
        [
            .. Screen("parents-new", play => play.OpenParentsScreen()),
            .. Screen("parents", ShowBusyMonth),
            .. Screen(
                "parents-help",
                play => play.OpenParentsScreen(),
                "Actions/Viewport/Content/Help",
                "DataQuestion"
            ),
            .. Screen("parents-ratings", ShowRatings),
            .. Screen("parents-classroom", ShowClassroom),
            .. Screen("hub", play => play.OpenHub()),
            .. Screen("hub-topic", play => play.OpenHub(), "Head"),
            .. Screen("hub-preschool", play => play.OpenHub(), "Entries/Preschool"),
            .. Screen("hub-flags", play => play.OpenHub(), "Language"),
            .. Screen("hub-lists", play => play.OpenLists()),
            .. Screen("hub-levels", ShowLevels),
            .. Screen("promotion-games", play => play.OpenOtherGames()),
            .. Screen("promotion-advertisement", ShowAdvertisement),
        ];

    /// <summary>
    /// The language action goes to SignedIn as its "before" step, so one opening action serves both
    /// languages. Taps are clicked in the order given, after the opening action, so a later path
    /// may depend on what an earlier tap opened.
    /// </summary>
    private static IEnumerable<Target> Screen(string name, Action<LearningPlaytest> open, params string[] taps) =>
        Target.InBothLanguages(
            name,
            language => LearningPlaytest.SignedIn(grade: 3, before: language),
            play =>
            {
                play.Run(1);
                open(play);
                Array.ForEach(taps, play.Click);
                play.Run(1);
            }
        );

    private static void ShowBusyMonth(LearningPlaytest play)
    {
        // The reply must be in place before the screen opens, or the screen could ask for its
        // statistics first.
        play.Web.Answer("/statistics", BusyMonth);
        play.OpenParentsScreen();
    }

    private static void ShowLevels(LearningPlaytest play)
    {
        play.OpenLists();
        Nook.SelectTopic("Addition", "Addition");
        play.AwaitFigures();
        // The button's text is built from the localised word, since the Spanish run shows another
        // word than the English.
        play.Click(LocalisationHandler.Localise("KEY_LEVEL") + " 4");
        play.Click("Doubles");
    }

    private static void ShowRatings(LearningPlaytest play)
    {
        play.OpenParentsScreen();
        var statistics = BrindleStatistics.Instance;
        // The figures step with the index: 95, 88 and 81 percent correct against a grade figure of
        // 70, and average times of 6, 7 and 8 against 9.
        List<SubtopicSummary> results =
        [
            .. ((string[])["Integrated", "Standalone", "Language"]).Select(
                (name, index) =>
                    new SubtopicSummary
                    {
                        LocalisedName = name,
                        CorrectAnswersPercent = 95 - 7 * index,
                        GradeAnswersPercent = 70,
                        AverageTime = 6 + index,
                        GradeAverageTime = 9,
                    }
            ),
        ];
        Nook.ParentScreen["Ratings"].SetActive(true);
        statistics.UpdateStatisticsPanelDefault(3);
        statistics.UpdateRatings(results);
        statistics.UpdateSummary(148, 76, 61);
        // The graph updates are routines that go on over later frames, so they need the run with
        // which Screen ends. Repeating the three results gives the progress graph nine entries.
        statistics.StartRoutine(statistics.UpdateProgressGraph([.. results, .. results, .. results]));
        statistics.StartRoutine(statistics.UpdateQuestionStyleGraph(results));
    }

    private static void ShowClassroom(LearningPlaytest play)
    {
        play.OpenParentsScreen();
        var room = Nook.Get<BrindleGoogleClassroom>()!;
        room.OpenGoogleClassroomPanel(false);
        // Courses and students are handed straight to the panel's receiving methods, in the order
        // a real visit has: the courses first, a short run, a click on one of them, then its
        // students.
        room.GoogleClassroomCoursesRecieved(new() { ["a"] = "3 A", ["b"] = "3 B" });
        play.Run(0.5f);
        play.Click("3 A");
        room.GoogleClassroomStudentsRecieved(
            new()
            {
                ["1"] = "Amara",
                ["2"] = "Noah",
                ["3"] = "Zoë",
            }
        );
    }

    private static void ShowAdvertisement(LearningPlaytest play)
    {
        // The advertisement has to be supplied before the promotion is started, which then has
        // something to show.
        play.SupplyAdvertisement();
        BrindleCrossPromotion.Instance.TestCrossPromotion();
    }
}
