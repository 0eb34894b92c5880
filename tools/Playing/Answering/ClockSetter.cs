using System.Globalization;
using Brindle.MathsTemplate;

namespace Marrowvale.Playing;

/// <summary>Answers the clock.</summary>
internal sealed class ClockSetter : IAnswerer
{
    public string[] Templates => ["Clock"];

    public static BrindleClockHandler ClockOf(AskedQuestion asked) => asked.Panel<BrindleClockTemplate>().brindleClock;

    /// <summary>The place on the screen at which a number of the dial stands.</summary>
    public static Vec2 Numeral(AskedQuestion asked, float number) =>
        ClockOf(asked).Node.ToWorld(Vec2.Up.Rotated(-30 * number) * 240).XY;

    public static void Turn(AskedQuestion asked, Node hand, float toNumber) =>
        asked.Glass.Drag(hand.Children[0].Position.XY, Numeral(asked, toNumber));

    public void AwaitReady(AskedQuestion asked) => asked.Play.Run(1.2f);

    public void AnswerRight(AskedQuestion asked)
    {
        Turn(asked, ClockOf(asked).HourHandPivot, Hour(asked));
        asked.Play.Run(1.1f);
        Turn(asked, ClockOf(asked).MinuteHandPivot, Number(asked.Data.OptionData[0].Text2) / 5f);
    }

    public bool TryMistake(AskedQuestion asked)
    {
        if (asked.Wrongs.Count == 3)
        {
            return false;
        }
        Turn(asked, ClockOf(asked).HourHandPivot, WrongHour(asked));
        asked.Play.Run(1.9f);
        return true;
    }

    /// <summary>Lets go of a hand well before or past the number that it means.</summary>
    public void Hurry(HastyChild child, bool right)
    {
        var asked = child.Asked;
        var clock = ClockOf(asked);
        var (hand, number) =
            !right ? (clock.HourHandPivot, WrongHour(asked))
            : clock.hourUsed ? (clock.MinuteHandPivot, Number(asked.Data.OptionData[0].Text2) / 5f + 0.3f)
            : (clock.HourHandPivot, Hour(asked) - 0.3f);
        child.Drag(hand.Children[0], () => Numeral(asked, number));
    }

    private static int Hour(AskedQuestion asked) => Number(asked.Data.OptionData[0].Text1);

    /// <summary>The first hour that is neither asked for nor shown at the start.</summary>
    private static int WrongHour(AskedQuestion asked) =>
        Enumerable.Range(1, 3).Except(asked.Data.OptionData.Select(time => Number(time.Text1))).First();

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
