/*
 * Turns the correct answer into a sequence of keys and taps the labels that show them. The Type_3
 * pad takes the answer from its first digit on, without commas; the others take it from the last
 * character back. RightKeys holds that rule, and Hurry applies the same order to what is already
 * typed to find the next key.
 */
using Brindle.MathsTemplate;

namespace Marrowvale.Playing;

/// <summary>Types on the keypads, in the direction that each takes.</summary>
internal sealed class KeypadAnswerer : IAnswerer
{
    public string[] Templates => ["Keypad1", "Keypad2", "Keypad3"];

    public static void Type(AskedQuestion asked, string keys)
    {
        foreach (var key in keys)
        {
            asked.Play.TapUi(asked.Panel<BrindleKeyBoardMech>().Keys.First(label => label.Text == $"{key}").Node);
        }
    }

    public void AwaitReady(AskedQuestion asked) => asked.Play.Run(3.2f);

    public void AnswerRight(AskedQuestion asked) => Type(asked, RightKeys(asked));

    public bool TryMistake(AskedQuestion asked)
    {
        if (asked.HintVoices > 0)
        {
            return false;
        }
        var field = asked.Panel<BrindleKeyBoardMech>().ValueHolderText;
        Type(asked, $"{OtherThan(RightKeys(asked)[0])}");
        // The wrong key ends in one of two ways, a cleared field or the hint voice, and the wait
        // has to accept both.
        asked.Play.RunUntil(() => field.Text == "" || asked.HintVoices > 0);
        return true;
    }

    public void Hurry(HastyChild child, bool right)
    {
        var pad = child.Asked.Panel<BrindleKeyBoardMech>();
        var keys = RightKeys(child.Asked);
        var typed = pad.ValueHolderText.Text.Replace(",", "");
        // On a pad filled from the right, an answer of 42 has the keys 24: when the field shows 2
        // the next key is 4, and when it shows 42 nothing is left to type.
        var inOrder = string.Concat(pad is BrindleKeyBoardMech_Type_3 ? typed : typed.Reverse());

        // While a wrong key blinks, a child watches.
        if (inOrder.Length < keys.Length && keys.StartsWith(inOrder, StringComparison.Ordinal))
        {
            var next = keys[inOrder.Length];
            var key = right ? next : OtherThan(next);
            child.Tap(pad.Keys.First(label => label.Text == $"{key}").Node);
        }
    }

    private static char OtherThan(char key) => key == '7' ? '3' : '7';

    private static string RightKeys(AskedQuestion asked) =>
        asked.Root.Has<BrindleKeyBoardMech_Type_3>()
            ? asked.Data.CorrectAnswer.Replace(",", "")
            : string.Concat(asked.Data.CorrectAnswer.Reverse());
}
