using Brindle.Core.MathTemplate;

namespace Marrowvale.Playthroughs.Learning.AnswerPanels;

/// <summary>A signed-in family that is asked a served question, changed to suit the test.</summary>
public abstract class PanelFixture : IDisposable
{
    private protected LearningPlaytest Play { get; } = LearningPlaytest.SignedIn();

    private protected AnswerRun Run { get; private set; } = null!;

    public void Dispose()
    {
        Play.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Gives a question so many options, of which those in some slots are right.</summary>
    protected static Action<QuestionDataJson> Options(int count, params int[] right) =>
        question =>
            question.OptionData = [
                .. Enumerable
                    .Range(0, count)
                    .Select(slot => new OptionJsonData
                    {
                        Text1 = question.OptionData[0].Text1,
                        IsTrue = right.Contains(slot),
                    }),
            ];

    private protected void Start(string template, Action<QuestionDataJson>? change = null, string layout = "Type1")
    {
        var question = AnswerRun.Sample(new(template, layout));
        change?.Invoke(question);
        Run = new(Play, new(template, layout), question);
    }

    private protected AskedQuestion Ask(
        string template,
        Action<QuestionDataJson>? change = null,
        string layout = "Type1"
    )
    {
        Start(template, change, layout);
        return Run.Next().Ready();
    }

    /// <summary>Runs well into the next question, so that a second end would show.</summary>
    private protected void AssertEndsOnce(AskedQuestion asked, bool right)
    {
        asked.AwaitEnd();
        Play.Run(12);
        Assert.Equal(1, asked.Ends);
        Assert.Equal([right], Run.Verdicts);
    }

    private protected void Tap(AskedQuestion asked, int slot, float thenWait = 1.1f)
    {
        Play.TapUi(ButtonAnswerer.Option(asked, slot));
        Play.Run(thenWait);
    }
}
