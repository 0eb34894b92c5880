/*
 * Turns a number into a position on the track by its place among the labels below the panel's text
 * parent. The patient calls slide by index through Stops and SlideTo, while Hurry drags the handle
 * to the label's own node. Label 0 is the rest position, so the searches for a wrong stop begin at
 * label 1.
 */
using Brindle.MathsTemplate;

namespace Marrowvale.Playing;

/// <summary>Drags the slider's handle to the stop that shows a number.</summary>
internal sealed class SliderAnswerer : IAnswerer
{
    public string[] Templates => ["SliderTemplate"];

    /// <summary>The numbers along the track, the unseen rest position first.</summary>
    public static List<string> Stops(AskedQuestion asked) =>
        [.. asked.Panel<SliderTemplate>().m_textParent.GetAllBelow<UiLabel>().Select(label => label.Text)];

    public static void SlideTo(AskedQuestion asked, int stop) =>
        asked.Play.SlideUi(asked.Panel<SliderTemplate>().m_slider, stop);

    public void AwaitReady(AskedQuestion asked) =>
        asked.Play.Run(asked.Panel<SliderTemplate>().bottomPanel.showDelay + 0.6f);

    public void AnswerRight(AskedQuestion asked) => SlideTo(asked, Stops(asked).IndexOf(asked.Data.CorrectAnswer));

    public bool TryMistake(AskedQuestion asked)
    {
        if (asked.Hints > 0)
        {
            return false;
        }
        // If the labels after the rest position are 3, 4 and 5 and the answer is 3, this gives
        // index 2, the label 4.
        SlideTo(asked, Stops(asked).FindIndex(1, stop => stop != asked.Data.CorrectAnswer));
        // The slide itself may bring the hint, so Hints is read again here and not taken from the
        // check above.
        asked.Play.Run(asked.Hints > 0 ? 0.5f : 2.7f);
        return true;
    }

    public void Hurry(HastyChild child, bool right)
    {
        var answer = child.Asked.Data.CorrectAnswer;
        var stop = child
            .Asked.Panel<SliderTemplate>()
            .m_textParent.GetAllBelow<UiLabel>()
            .Skip(1)
            .First(label => (label.Text == answer) == right);
        child.Drag(child.Asked.Panel<SliderTemplate>().m_slider.Handle!.Node, stop.Node);
    }
}
