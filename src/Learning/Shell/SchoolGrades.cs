namespace Marrowvale.Learning.Shell;

public static class SchoolGrades
{
    /// <summary>The services number the years of school from 0, and the years before it as one.</summary>
    public const int Preschool = 100;
}
