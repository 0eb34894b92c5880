/*
 * Uses the whole number in the correct answer as an index into the panel's holders, and taps the
 * first child of the holder found. The patient calls rely on AwaitReady having run, while Hurry
 * waits only before a wrong card.
 */
using Brindle.MathsTemplate;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Playing;

/// <summary>Taps dealt cards.</summary>
internal sealed class CardAnswerer : IAnswerer
{
    public string[] Templates => ["TapCard"];

    public static Node Card(AskedQuestion asked, bool right)
    {
        var spots = asked.Panel<Interactive_Mech>().QuestionHolder;
        // With 4 spots and an answer of 3, the right card is in spot 3 and the wrong one in (3 +
        // 1) % 4 = 0.
        return spots[(asked.Data.CorrectAnswer.ToWholeNumber() + (right ? 0 : 1)) % spots.Length].Children[0];
    }

    public void AwaitReady(AskedQuestion asked) => asked.Play.Run(2.6f);

    public void AnswerRight(AskedQuestion asked) => asked.Play.TapUi(Card(asked, right: true));

    public bool TryMistake(AskedQuestion asked)
    {
        if (asked.HintVoices > 0)
        {
            return false;
        }
        asked.Play.TapUi(Card(asked, right: false));
        asked.Play.Run(0.8f);
        return true;
    }

    public void Hurry(HastyChild child, bool right)
    {
        if (!right)
        {
            // A wrong card that is tapped while they pop in would be one more mistake.
            AwaitReady(child.Asked);
        }
        child.TapTwice(Card(child.Asked, right));
    }
}
