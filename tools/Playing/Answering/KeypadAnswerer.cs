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
        Type(asked, RightKeys(asked)[0] == '7' ? "3" : "7");
        asked.Play.RunUntil(() => field.Text == "" || asked.HintVoices > 0);
        return true;
    }

    private static string RightKeys(AskedQuestion asked) =>
        asked.Root.Has<BrindleKeyBoardMech_Type_3>()
            ? asked.Data.CorrectAnswer.Replace(",", "")
            : string.Concat(asked.Data.CorrectAnswer.Reverse());
}
