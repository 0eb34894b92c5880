using System.Text.RegularExpressions;

namespace Marrowvale.Services.Tests.Support;

/// <summary>A question as the game receives it.</summary>
internal sealed record Asked(
    string SdkTemplateIndentifier,
    string SdkSubTemplateIndentifier,
    string TemplateSubType,
    string BubbleQuestionText,
    Entry[] QuestionData,
    Entry[] OptionData,
    Entry[] MatchingData,
    string CorrectAnswer
)
{
    /// <summary>The number or sum in the mascot's bubble.</summary>
    public string Subject => Regex.Match(BubbleQuestionText, "<b>(.*)</b>").Groups[1].Value;

    /// <summary>What the child picks from, whichever way this panel carries it.</summary>
    public Entry[] Choices =>
        SdkTemplateIndentifier switch
        {
            "TapCard" => [.. QuestionData.Select((card, place) => card with { IsTrue = $"{place}" == CorrectAnswer })],
            "SliderTemplate" =>
            [
                .. OptionData[0].Text1.Split(' ').Skip(1).Select(stop => new Entry(stop, "", stop == CorrectAnswer, 0)),
            ],
            "DragDrop5" => MatchingData,
            _ => OptionData,
        };

    /// <summary>What is asked and what answers it, whichever pictures show it.</summary>
    public string Task
    {
        get
        {
            var shown = SdkTemplateIndentifier == "TapCard" ? [] : QuestionData;
            var needsAll = TemplateSubType is "Most" or "Fewest" or "Biggest" or "Smallest" or "Sequence";
            var choices = Choices.Where(choice => choice.IsTrue || needsAll).Select(Look).Order();
            var all = $"{TemplateSubType} {BubbleQuestionText} {string.Join(", ", shown.Select(Look).Concat(choices))}";
            // The colours of squares stay, since they tell fractions apart.
            return Regex.Replace(all, "name=\"\\w+\"(?<=\"Things\".*)| color=#\\w+(?<!\"square\" \\S+)", "");

            static string Look(Entry entry) => $"{entry.Text1} {entry.Text2}";
        }
    }

    /// <summary>How often a child who picks anything is right at once.</summary>
    public double LuckOfAGuess =>
        SdkTemplateIndentifier switch
        {
            "Keypad1" or "Keypad2" or "Keypad3" or "Clock" => 0.1,
            "Color_1C" => 1d / OptionData.Length,
            _ when MatchingData.Length > 0 => 1d / MatchingData.Length,
            _ => (double)Choices.Count(choice => choice.IsTrue) / Choices.Length,
        };

    public Entry TileFor(Entry slot) => MatchingData.Single(tile => tile.index == slot.index);
}

internal sealed record Entry(string Text1, string Text2, bool IsTrue, int index)
{
    public string Shown => Text1.Length > 0 ? Text1 : Text2;
}
