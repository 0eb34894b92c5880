/*
 * Matches each option of the question's data to the panel button at the same index, and taps those
 * that the data marks right or wrong. Slots gives the indices and Option the button, for the
 * patient answers and for Hurry alike. AwaitReady comes before the patient ones, which do not wait
 * for the buttons to pop in.
 */
using Brindle.MathsTemplate;

namespace Marrowvale.Playing;

/// <summary>Taps option buttons, with the pause that their lock asks for.</summary>
internal class ButtonAnswerer : IAnswerer
{
    private const float Pause = 1.1f;

    public virtual string[] Templates =>
        ["2-4RowTemplate", "2-4ColumnTemplate", "4_Button_Grid", "5-10ButtonGrid", "ButtonTap", "SBS"];

    public static Node Option(AskedQuestion asked, int slot) =>
        asked.Panel<ButtonTemplate>().options[slot].m_buttonObject;

    public static int[] Slots(AskedQuestion asked, bool right) =>
        [.. asked.Data.OptionData.Index().Where(it => it.Item.IsTrue == right).Select(it => it.Index)];

    public virtual void AwaitReady(AskedQuestion asked)
    {
        var last = asked.Panel<ButtonTemplate>().options[asked.Data.OptionData.Count - 1];
        asked.Play.RunUntil(() => last.m_button.IsUsable && last.m_buttonObject.LocalScale.X > 0.9f);
        asked.Play.Run(0.5f);
    }

    public virtual void AnswerRight(AskedQuestion asked)
    {
        foreach (var (turn, slot) in Slots(asked, right: true).Index())
        {
            asked.Play.Run(turn == 0 ? 0 : Pause);
            asked.Play.TapUi(Option(asked, slot));
        }
    }

    public virtual bool TryMistake(AskedQuestion asked)
    {
        if (asked.Hints > 0)
        {
            return false;
        }
        var options = asked.Panel<ButtonTemplate>().options;
        // With wrong slots 0, 2 and 3, and 3 already deactivated, this picks 2. Last throws when
        // no wrong button is left.
        var wrong = Slots(asked, right: false)
            .Select(slot => options[slot])
            .Last(option => option.m_button.IsUsable && !option.m_tweenButton.deactivated);
        asked.Play.TapUi(wrong.m_buttonObject);
        asked.Play.Run(Pause);
        return true;
    }

    public virtual void Hurry(HastyChild child, bool right)
    {
        // With right slots 1 and 4, this goes for 1 until a right answer is reported and then for
        // 4; Min keeps later calls in range.
        var slots = Slots(child.Asked, right);
        child.TapTwice(Option(child.Asked, right ? slots[Math.Min(child.Asked.Rights, slots.Length - 1)] : slots[^1]));
    }
}
