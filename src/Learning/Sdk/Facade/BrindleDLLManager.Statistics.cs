namespace Marrowvale.Learning.Sdk;

// The figures of the statistics screen.
public sealed partial class BrindleDLLManager
{
    private List<SubjectStat> SubjectStats => statisticObject?.subjectStat ?? [];

    public int TotalAmountOfQuestionsStat() => SubjectStats.Sum(row => row.amount);

    public int NoOfMathsQuestionsStat() => StatOf(Subject.SubjectType.Math).amount;

    public int NoOfPreSchoolQuestionsStat() => StatOf(Subject.SubjectType.PreSchool).amount;

    public int NoOfProgQuestionsStat() => StatOf(Subject.SubjectType.Programming).amount;

    public int MathsPercentage() => StatOf(Subject.SubjectType.Math).correct;

    public int PreschoolPercentage() => StatOf(Subject.SubjectType.PreSchool).correct;

    public int ProgPercentage() => StatOf(Subject.SubjectType.Programming).correct;

    /// <summary>The mean percentage over the subjects that the child has tried, rounded down.</summary>
    public int QuestionsAnswerPercentage()
    {
        var tried = SubjectStats.FindAll(row => row.amount >= 1);
        return tried.Count == 0 ? 0 : tried.Sum(row => row.correct) / tried.Count;
    }

    public List<int> WeeklyCorrectAnswerPercentage() => Each(statisticObject?.weekStat, week => week.correct);

    private SubjectStat StatOf(Subject.SubjectType subject) =>
        SubjectStats.FindLast(row => Subject.GetSubjectType(row.subject) == subject) ?? new SubjectStat();
}
