/*
 * Converts between subject text and type, telling only preschool apart from the rest.
 */
namespace Brindle.Core;

/// <summary>What a child studies, and the services' word for it.</summary>
public static class Subject
{
    private const string MathName = "math";
    private const string PreSchoolName = "preschool";

    public enum SubjectType
    {
        Math = 0,
        Programming = 1,
        PreSchool = 2,
    }

    /// <summary>
    /// Null, "programming" and unfamiliar text give Math, and Programming is written back as
    /// "math".
    /// </summary>
    public static SubjectType GetSubjectType(string? text) =>
        text?.Trim().ToLowerInvariant() == PreSchoolName ? SubjectType.PreSchool : SubjectType.Math;

    public static string GetStringFromSubjectType(SubjectType type) =>
        type == SubjectType.PreSchool ? PreSchoolName : MathName;
}
