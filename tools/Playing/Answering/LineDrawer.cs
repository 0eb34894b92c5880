/*
 * Joins rows to options by dragging: Line gives a row's drag handler, and End the drop point of an
 * option whose indexValue equals the row's, or differs from it. AnswerRight works through the rows
 * in order, while TryMistake uses only row 0. Hurry keeps no place of its own and looks up the
 * first open row at each call.
 */
using Brindle.MathsTemplate;

namespace Marrowvale.Playing;

/// <summary>Answers the match-line panel.</summary>
internal sealed class LineDrawer : IAnswerer
{
    public string[] Templates => ["MatchLine"];

    public static BrindleLineDragHandler Line(AskedQuestion asked, int row) =>
        PanelOf(asked).lineQuestionObjects[row].brindleLineDragHandler;

    /// <summary>Where the line of a row belongs, or a place where it does not.</summary>
    public static Node End(AskedQuestion asked, int row, bool right)
    {
        var index = PanelOf(asked).lineQuestionObjects[row].BrindleLineDrawObject.indexValue;
        // Comparing the equality with the flag serves both cases: for a row with index 2, right
        // takes the first option with 2, and wrong the first with another index.
        var option = PanelOf(asked)
            .lineOptionObjects.First(it => (it.BrindleLineDrawObject.indexValue == index) == right);
        return option.brindleLineDropHandler.DropPoint!;
    }

    public void AwaitReady(AskedQuestion asked) => asked.Play.Run(3.6f);

    public void AnswerRight(AskedQuestion asked)
    {
        for (var row = 0; row < asked.Data.OptionData.Count; row++)
        {
            var head = Line(asked, row).DragObject;
            // Each head is awaited on its own, since the drag must start on an image that takes
            // touches.
            asked.Play.RunUntil(() => head.Get<UiImage>()!.TakesTouches);
            asked.Play.DragUi(head, End(asked, row, right: true));
        }
    }

    public bool TryMistake(AskedQuestion asked)
    {
        if (asked.Wrongs.Count == 3)
        {
            return false;
        }
        asked.Play.DragUi(Line(asked, 0).DragObject, End(asked, 0, right: false));
        asked.Play.Run(1.6f);
        return true;
    }

    /// <summary>Drags the card that is to be joined, and not the head beside it.</summary>
    public void Hurry(HastyChild child, bool right)
    {
        var row = PanelOf(child.Asked)
            .lineQuestionObjects.FindIndex(item => item.sceneObject.IsActive && !item.brindleLineDragHandler.isDropped);
        // FindIndex gives -1 when no active row is left to join, and then this call makes no move.
        if (row >= 0)
        {
            var card = PanelOf(child.Asked).lineQuestionObjects[row].BrindleLineDrawObject.questionSceneObjectBlock;
            child.Drag(card, End(child.Asked, row, right));
        }
    }

    private static BrindleMatchLineTemplate PanelOf(AskedQuestion asked) => asked.Panel<BrindleMatchLineTemplate>();
}
