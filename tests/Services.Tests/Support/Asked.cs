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

    public Entry TileFor(Entry slot) => MatchingData.Single(tile => tile.index == slot.index);
}

internal sealed record Entry(string Text1, string Text2, bool IsTrue, int index)
{
    public string Shown => Text1.Length > 0 ? Text1 : Text2;
}
