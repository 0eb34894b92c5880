/*
 * Stands in for a real question template, so that a test can drive a run by tapping named buttons.
 * SetupQuestion counts the right options and shows the row; each tap then raises signals for
 * whoever listens. Reward hides the row and reports completion, and the next SetupQuestion shows
 * it again.
 */
using Brindle.Core.MathTemplate;
using Brindle.MathsTemplate;
using Marrowvale.Content.Widgets;

namespace Marrowvale.Playing;

/// <summary>
/// The simplest answer panel, for trying the run around it: "Right" and "Wrong" report an answer, "Hint" asks for the
/// solution's voice, and the question ends with its last right option or with "End".
/// </summary>
internal sealed class PlainAnswers : Component, IMathsTemplate, ICorrectAnswer
{
    /// <summary>
    /// Right taps still needed; SetupQuestion must set it before the first tap.
    /// </summary>
    private int _missing;
    private int _wrong;

    public Signal onTemplateComplete { get; } = new();
    public Signal onHintShow { get; } = new();
    public Signal onCorrectAnswer { get; } = new();
    public Signal<int> onWrongAnswer { get; } = new();
    public Signal<int> totalCorrectOptions { get; } = new();
    public Signal correctAnswerHintVO { get; } = new();

    public static Node Build()
    {
        var panel = Ui.Screen(nameof(PlainAnswers)).Add<PlainAnswers>();
        // QuestionRuns.Answer taps by path, such as "Buttons/Right", so these names must stay in
        // step with it.
        var row = panel.AddRow("Buttons");
        row.AddTileButton("Right", "Right", Tone.Green, 400).OnClick(() => panel.RightAnswer(0));
        row.AddTileButton("Wrong", "Wrong", Tone.Red, 400).OnClick(() => panel.WrongAnswer(0));
        row.AddTileButton("Hint", "Hint", Tone.Yellow, 400).OnClick(panel.ShowHint);
        row.AddTileButton("End", "End", Tone.Cream, 400).OnClick(panel.Reward);
        return panel.Node;
    }

    public void SetupQuestion(QuestionDataJson JsonData)
    {
        _missing = JsonData.OptionData.Count(option => option.IsTrue);
        // With a count of 0 the first Right would make it -1, and the question would not end by
        // itself.
        ArgumentOutOfRangeException.ThrowIfZero(_missing);
        totalCorrectOptions.Raise(_missing);
        Node["Buttons"].SetActive(true);
    }

    public void RightAnswer(int index)
    {
        onCorrectAnswer.Raise();
        if (--_missing == 0)
        {
            Reward();
        }
    }

    /// <summary>
    /// Sends the running count, not the index: 1, then 2, and 1 again after ResetTemplate.
    /// </summary>
    public void WrongAnswer(int index) => onWrongAnswer.Raise(++_wrong);

    public void ResetTemplate()
    {
        _wrong = 0;
        Node["Buttons"].SetActive(false);
    }

    public void Reward()
    {
        Node["Buttons"].SetActive(false);
        onTemplateComplete.Raise();
    }

    private void ShowHint()
    {
        onHintShow.Raise();
        correctAnswerHintVO.Raise();
    }
}
