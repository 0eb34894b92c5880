/*
 * Answers the questions of the onboarding and player screens from the cached interest, grade, age
 * and subject records. It only reads: the Cached methods fill the fields, so their results depend
 * on what has been cached by then. Lists are built through Texts and Each and single rows found
 * through First, while SubjectWith looks a subject up by its identifier. Displayed names and
 * identifiers are separate texts, and several methods convert one into the other or into a
 * position.
 */
namespace Marrowvale.Learning.Sdk;

// What onboarding and the player editor offer: interests, grades, ages and subjects.
public sealed partial class BrindleDLLManager
{
    private static string PreschoolIdentifier => Subject.GetStringFromSubjectType(Subject.SubjectType.PreSchool);

    public List<string> InterestImagesUrl() => Texts(playerInterestData, interest => interest.PictureUrl);

    public List<int> InterestIDS() => Each(playerInterestData, interest => interest.InterestID);

    public List<string> InterestNames() => Texts(playerInterestData, interest => interest.Name);

    public List<string> InterestDisplayNames() => Texts(playerInterestData, interest => interest.DisplayName);

    public bool IsDefaultInterest(int id) =>
        First(playerInterestData, interest => interest.InterestID == id).DefaultInterest;

    public List<string> AvailableGrades() => Texts(gradeObject, row => row.LocalisedText);

    /// <summary>
    /// Lists each grade once, in order of first appearance: rows with grades 1, 1, 2 give 1, 2. A
    /// position in this list therefore need not match a row's position in gradeObject.
    /// </summary>
    public List<int> AvailableGradeInt()
    {
        List<int> grades = [];
        foreach (var (position, grade) in Each(gradeObject, row => row.Grade).Index())
        {
            EngineLog.Info($"i is  {position}  {grade}");
            if (!grades.Contains(grade))
            {
                EngineLog.Info($"i is >>  {position}  {grade}");
                grades.Add(grade);
            }
        }

        return grades;
    }

    /// <summary>
    /// Ages here come from the grade rows, while GetAllAges reads the separate age record.
    /// </summary>
    public List<string> AvailableAgeString() => Texts(gradeObject, row => row.AgeText);

    public string GetDefaultAge() => First(gradeObject, row => row.Default).AgeText ?? "";

    /// <summary>
    /// Matches the age text exactly, so pass a text as the grade rows spell it.
    /// </summary>
    public int GetGrade(string passAge) => First(gradeObject, row => row.AgeText == passAge).Grade;

    /// <summary>
    /// Rows may repeat a grade, so the age returned need not be the one that GetGrade was given.
    /// </summary>
    public string GetAge(int passGrade) => First(gradeObject, row => row.Grade == passGrade).AgeText ?? "";

    public string GetLocalizedGrade(int gradeNO) => First(gradeObject, row => row.Grade == gradeNO).LocalisedText ?? "";

    public List<string> GetAllAges() => Texts(ageObject?.age, age => age);

    public List<string> AvailableSubjects() => Texts(subjectObject, subject => subject.SubjectName);

    public List<string> AvailableSubjectsIdentifier() => Texts(subjectObject, subject => subject.Identifier);

    public List<string> AvailableSubjectsImagesURL() => Texts(subjectObject, subject => subject.SubjectImageUrl);

    public string LocalizeSubjectName(string identifier) => SubjectWith(identifier).SubjectName ?? "";

    /// <summary>Steps round the list: past the end is the first subject, before the start the last.</summary>
    public string LocalizeSubjectName(int index)
    {
        var names = AvailableSubjects();
        // Does not count round by the distance overshot. With three subjects, -1 and -5 both give
        // the last, and 3 and 7 both give the first. With no subjects the result is empty text.
        if (index < 0)
        {
            return names.LastOrDefault("");
        }

        return index < names.Count ? names[index] : names.FirstOrDefault("");
    }

    /// <summary>
    /// Gives -1 both when no subjects are cached and when none matches. Check for it before calling
    /// LocalizeSubjectName, which would answer -1 with the last subject.
    /// </summary>
    public int GetSubjectIdentifierIndex(string identifier) =>
        subjectObject?.FindIndex(subject => subject.Identifier == identifier) ?? -1;

    public int GetSubjectIdentifierIndexViaLocalize(string localizeText) =>
        subjectObject?.FindIndex(subject => subject.SubjectName == localizeText) ?? -1;

    /// <summary>
    /// Compares with the displayed name, so the text must be in the language of the cached
    /// subjects.
    /// </summary>
    public string GetSubjectIdentifierViaLocalize(string localizeText) =>
        First(subjectObject, subject => subject.SubjectName == localizeText).Identifier ?? "";

    /// <summary>
    /// A null or empty identifier means the preschool subject. A subject without a sub-subject list
    /// gives an empty array, so callers can loop without a null check.
    /// </summary>
    public string[] PreschoolSubject(string? identifier) =>
        SubjectWith(string.IsNullOrEmpty(identifier) ? PreschoolIdentifier : identifier).SubSubjectList ?? [];

    private SubjectObject SubjectWith(string identifier) =>
        First(subjectObject, subject => subject.Identifier == identifier);
}
