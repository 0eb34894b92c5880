using Marrowvale.Learning.Questions;

namespace Marrowvale.Playthroughs.Learning.Runs;

/// <summary>A signed-in family in the sample scene, with the plain answer panel and a record of the rewards.</summary>
public abstract class RunFixture : IDisposable
{
    protected const string QuestionRoute = "/v2/question";
    protected const string SolutionRoute = "/v2/solution";

    protected RunFixture()
    {
        Play.ServePlainAnswers();
        Play.OpenSamples();
        BrindleRewardSystem.RewardEvent += (id, amount) => Rewards.Add((id, amount));
    }

    protected static bool GameIsCovered => BrindleUI.uienabled;

    protected List<(string Id, float Amount)> Rewards { get; } = [];

    private protected LearningPlaytest Play { get; } = LearningPlaytest.SignedIn();

    public void Dispose()
    {
        Play.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Asks the gate when a run is due.</summary>
    protected static void StartCompulsoryRun(int questions)
    {
        BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.COM_FREQ, 99);
        QuestionRuns.Gate.StartCompulsoryQuestions("compulsory", questions, 1);
    }

    protected int Heard(string sound) => Play.Sounds.Played.Count(name => name == sound);
}
