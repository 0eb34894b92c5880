/*
 * Pairs options from the bottom panel with blanks in the top panel and drags one onto the other.
 * Move chooses the pair from what lies on the panel at that moment, so each drop has to settle
 * before the next is chosen; AnswerRight sees to this by waiting before and after each Drop.
 * Options, Slots and Blanks read the panel afresh at each call.
 */
using Brindle.Core.MathTemplate;
using Brindle.MathsTemplate;

namespace Marrowvale.Playing;

/// <summary>Answers the drag-and-drop panels.</summary>
internal sealed class TileDragger : IAnswerer
{
    public string[] Templates => ["DragDrop1", "DragDrop2", "DragDrop3", "DragDrop4", "DragDrop5", "DragDrop6"];

    /// <summary>The options that are shown and lie in no slot.</summary>
    public static BrindleDragDropObject[] Options(AskedQuestion asked) =>
        [.. Tiles(PanelOf(asked).bottomPanel).Where(tile => !tile.Get<BrindleDragHandler>()!.isDropped)];

    public static BrindleDragDropObject[] Slots(AskedQuestion asked) => Tiles(PanelOf(asked).topPanel);

    public static BrindleDragDropObject[] Blanks(AskedQuestion asked) =>
        [.. Slots(asked).Where(slot => slot.isQuestion && slot.droppedObject == null)];

    /// <summary>An option and a blank that do, or do not, belong together.</summary>
    public static (Node Option, Node Slot) Move(AskedQuestion asked, bool right) =>
        (
            from option in Options(asked)
            from slot in Blanks(asked)
            where right ? option.indexData == slot.indexData : IsWrong(asked, option, slot)
            select (option.Node, slot.Node)
        ).First();

    public bool GivesHint(QuestionDataJson question) =>
        question.SdkTemplateIndentifier != "DragDrop3" && question.OptionData.Count(slot => slot.IsTrue) > 1;

    public void AwaitReady(AskedQuestion asked)
    {
        asked.Play.RunUntil(() => Options(asked).Length > 0 && !PanelOf(asked).Touclockeer.IsActive);
        // This check passes at once on empty rows, so it has a meaning only after the wait above
        // has seen options on show.
        asked.Play.RunUntil(() => !Options(asked).Concat(Slots(asked)).Any(tile => ScreenTween.AnyOn(tile.Node)));
    }

    public void AnswerRight(AskedQuestion asked)
    {
        while (Blanks(asked).Length > 0)
        {
            AwaitReady(asked);
            // Taken before the drop, since the wait after it looks for a rise above this count.
            var before = PanelOf(asked).totalCorrectAttemp;
            Drop(asked, right: true);
            asked.Play.RunUntil(() => PanelOf(asked).totalCorrectAttemp > before);
            asked.Play.Run(0.15f);
        }
    }

    public bool TryMistake(AskedQuestion asked)
    {
        if (asked.Wrongs.Count == (PanelOf(asked).totalQuestion > 1 ? 3 : 2))
        {
            return false;
        }
        Drop(asked, right: false);
        asked.Play.Run(1.6f);
        return true;
    }

    public void Hurry(HastyChild child, bool right)
    {
        // Move ends in First, which throws when there is no pair, so nothing is tried while either
        // side is empty.
        if (Options(child.Asked).Length > 0 && Blanks(child.Asked).Length > 0)
        {
            var (option, slot) = Move(child.Asked, right);
            child.Drag(option, slot);
        }
    }

    private static void Drop(AskedQuestion asked, bool right)
    {
        var (option, slot) = Move(asked, right);
        asked.Play.DragUi(option, slot);
    }

    /// <summary>
    /// On the Type_5 panel an option is wrong by its own flag, whatever the slot; elsewhere it is
    /// wrong for a slot with another index.
    /// </summary>
    private static bool IsWrong(AskedQuestion asked, BrindleDragDropObject option, BrindleDragDropObject slot) =>
        PanelOf(asked) is BrindleDragDropType_5 ? !option.isCorrect : option.indexData != slot.indexData;

    private static BrindleDragDropTemplate PanelOf(AskedQuestion asked) => asked.Panel<BrindleDragDropTemplate>();

    /// <summary>
    /// A hidden row counts as empty, which lets AwaitReady wait for the options to appear.
    /// </summary>
    private static BrindleDragDropObject[] Tiles(Node row) =>
        row.IsActive ? row.GetAllBelow<BrindleDragDropObject>() : [];
}
