/*
 * Supplies the default texts as tables from a key to the words shown. Some keys are short names
 * and others are the English text itself, which Themselves turns into both key and value.
 * FileFedTables pairs tables with sections, and Setup passes each pair to LocaliseDictionary,
 * which writes translations into these same dictionaries. The fields are readonly, but their
 * contents change.
 */
using TextTable = System.Collections.Generic.Dictionary<string, string>;

namespace Marrowvale.Learning.Shell;

// The built-in English, and the section of a language file that overwrites each table.
public sealed partial class BrindleLocalisation
{
    /// <summary>
    /// The entries from Themselves are copied in first and the initialiser then adds its own. "20
    /// Correct Answers" is written out because its value differs from its key.
    /// </summary>
    public readonly TextTable RewardTexts = new(
        Themselves("5 Correct Answers", "15 Correct Answers", "30 Correct Answers")
    )
    {
        ["jackpot"] = "the Jackpot!",
        ["goldsmall"] = "30 coins",
        ["goldmedium"] = "120 coins",
        ["goldlarge"] = "300 coins",
        ["20 Correct Answers"] = "20 Correct Answer",
    };

    /// <summary>
    /// Translations have to keep the numbered places. Nothing separates "coins" from {2}, so the
    /// text put there brings its own leading space, as " to revive" does: "Win 30 coins to revive".
    /// </summary>
    public readonly TextTable QuestionTypeTexts = new()
    {
        ["currencygoal"] = "Answer {0} questions. Win {1} coins{2}",
        ["currencygoalsingle"] = "Answer {0} question. Win {1} coins{2}",
        ["fixedreward"] = "Answer {0} questions. Win {1}",
        ["fixedrewardsingle"] = "Answer {0} question. Win {1}",
        ["singlequestion"] = "Answer questions to win more coins",
        ["revive"] = " to revive",
        ["revivereward"] = "I need to revive !!\nCould you help me?",
    };

    public readonly TextTable GradeTexts = Themselves("GRADE");

    public readonly TextTable StatsTexts = Themselves("Weekly", "Monthly", "Quarterly", "Questions", "Parents");

    /// <summary>
    /// Only keys present in a table are looked up in its section, so removing an entry also stops
    /// its translation from being loaded.
    /// </summary>
    public readonly TextTable MenuTexts = new()
    {
        ["helptext"] = "",
        ["privacytext"] = "",
        ["supporttext"] = "",
    };

    public readonly TextTable NumbernookTexts = new(Themselves("Level", "Math"))
    {
        ["mysteryquestions"] = "Start Here",
        ["Prog"] = "Coding Skills",
    };

    public readonly TextTable ErrorTexts = new(
        Themselves(
            "Error",
            "Invalid email",
            "Email not found",
            "Password mismatch",
            "Player exist",
            "An error occured..",
            "Please check your internet connection",
            "Please check your email"
        )
    )
    {
        ["NoServer"] = "Could not connect to our server",
    };

    /// <summary>
    /// Not among the pairs of FileFedTables, so Setup leaves these texts as they are.
    /// </summary>
    public readonly TextTable ShopTexts = new()
    {
        ["jackpot"] = "20 Correct Answer",
        ["goldsmall"] = "5 Correct Answers",
        ["goldmedium"] = "15 Correct Answers",
        ["goldlarge"] = "30 Correct Answers",
    };

    public readonly TextTable ProgPanelTexts = new(Themselves("Try again", "Tutorial completed!"))
    {
        ["completed"] = "Code complete",
        ["failed"] = "Code incomplete",
        ["moveright"] = "MoveRight",
        ["moveleft"] = "MoveLeft",
        ["moveup"] = "MoveUp",
        ["movedown"] = "MoveDown",
        ["moveforward"] = "MoveForward",
        ["turnleft"] = "TurnLeft",
        ["turnright"] = "TurnRight",
        ["LevelUp"] = "Level up",
    };

    /// <summary>
    /// "revive" is also a key of QuestionTypeTexts, but each table reads its own section, so the
    /// two translations are independent.
    /// </summary>
    public readonly TextTable QuestionFlowTexts = new(Themselves("Well Done!", "Quit?"))
    {
        ["gameover"] = "GAME OVER",
        ["textBubble"] = "Fill in the bar to",
        ["oneQuestion"] = "Question",
        ["multiQuestions"] = "Questions",
        ["revive"] = "REVIVE",
        ["play"] = "PLAY",
        ["play again"] = "PLAY again",
        ["game unlock"] = "GAME UNLOCK",
        ["coins"] = "COINS",
        ["amazing"] = "AMAZING",
    };

    /// <summary>
    /// Changing a text here changes its key too, and language files must then follow. The same text
    /// twice in one call makes ToDictionary throw while the component is being constructed.
    /// </summary>
    private static TextTable Themselves(params string[] texts) => texts.ToDictionary(text => text);

    /// <summary>
    /// Section and table names do not always correspond: RewardTexts is read from ShopPanel, and
    /// QuestionTypeTexts from RewardPanel. The pairs hold references, so writing to a table changes
    /// the field's own contents.
    /// </summary>
    public (LocalisePanelTypes Section, TextTable Table)[] FileFedTables() =>
        [
            (LocalisePanelTypes.ShopPanel, RewardTexts),
            (LocalisePanelTypes.StatsPanel, StatsTexts),
            (LocalisePanelTypes.NumbernookPanel, NumbernookTexts),
            (LocalisePanelTypes.MenuPanel, MenuTexts),
            (LocalisePanelTypes.PickPlayerPanel, GradeTexts),
            (LocalisePanelTypes.RewardPanel, QuestionTypeTexts),
            (LocalisePanelTypes.Errors, ErrorTexts),
            (LocalisePanelTypes.ProgPanel, ProgPanelTexts),
            (LocalisePanelTypes.QuestionFlow, QuestionFlowTexts),
        ];
}
