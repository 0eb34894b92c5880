/*
 * Handles two kinds of panel, told apart by IsCounting: one where the number of coloured cells is
 * the answer, and one where the right options are coloured through the base class's taps. On
 * either, a crayon is tapped first. A mistake in counting is one cell more than the answer.
 */
using Brindle.MathsTemplate;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Playing;

/// <summary>Picks a crayon and colours: so many cells, or the right pictures.</summary>
internal sealed class ColouringAnswerer : ButtonAnswerer
{
    public override string[] Templates => ["Color_1C", "Color_3C"];

    public override void AwaitReady(AskedQuestion asked)
    {
        base.AwaitReady(asked);
        asked.Play.Run(0.3f);
    }

    public override void AnswerRight(AskedQuestion asked)
    {
        asked.Play.TapUi("Crayon2");
        if (IsCounting(asked))
        {
            ColourCells(asked, extra: 0);
            return;
        }
        base.AnswerRight(asked);
    }

    public override bool TryMistake(AskedQuestion asked)
    {
        if (asked.Hints > 0)
        {
            return false;
        }
        asked.Play.TapUi("Crayon1");
        if (!IsCounting(asked))
        {
            return base.TryMistake(asked);
        }
        ColourCells(asked, extra: 1);
        asked.Play.Run(1);
        return true;
    }

    public override void Hurry(HastyChild child, bool right)
    {
        var panel = child.Asked.Panel<ColouringTemplate>();
        // A negative index means that no crayon is picked yet, so this call only picks one and
        // colouring starts with a later call.
        if (panel.selectedColorIndex < 0)
        {
            child.Tap(panel.colorButtons[1].Node);
        }
        else if (!IsCounting(child.Asked))
        {
            base.Hurry(child, right);
        }
        else if (
            panel.totalcorrectAnswered < child.Asked.Data.CorrectAnswer.ToWholeNumber() + (right ? 0 : 1)
            && Array.Find(panel.options, cell => !cell.m_tweenButton.isCorrect) is { } next
        )
        {
            // With an answer of 5, right play stops once the panel counts 5 and wrong play once it
            // counts 6.
            child.Tap(next.m_buttonObject);
        }
    }

    private static bool IsCounting(AskedQuestion asked) => asked.Root.Has<Color1CTemplate>();

    private static void ColourCells(AskedQuestion asked, int extra)
    {
        // Goes backwards from the last option: with 10 options and an answer of 3 it taps 9, 8 and
        // 7, and an extra of 1 adds 6.
        for (var cell = 1; cell <= asked.Data.CorrectAnswer.ToWholeNumber() + extra; cell++)
        {
            asked.Play.TapUi(Option(asked, asked.Data.OptionData.Count - cell));
        }
    }
}
