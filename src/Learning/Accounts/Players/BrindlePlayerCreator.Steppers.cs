using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

// The four steppers. But for the avatar, each keeps its value in what it shows.
public sealed partial class BrindlePlayerCreator
{
    private int _avatarIndex;
    private int subjectIndex;
    private List<int> avaialbleIntGrade = [];
    private int minValueGrade;
    private int maxValueGrade = SchoolGrades.Preschool;
    private int secondMaxValueGrade;

    private int ShownGrade => _gradeNumberText.Text.ToWholeNumber();

    private int ShownSubject => Facade.GetSubjectIdentifierIndexViaLocalize(currentSubjectTxt.Text);

    public void IncreaseGrade()
    {
        var next = ShownGrade + 1;
        if (!Grades().Contains(next))
        {
            next = next >= maxValueGrade ? minValueGrade : maxValueGrade;
        }
        ShowGrade(next);
    }

    public void DecreaseGrade()
    {
        var next = ShownGrade - 1;
        var isListed = Grades().Contains(next);
        if (!isListed && next < minValueGrade)
        {
            next = maxValueGrade;
        }
        else if (!isListed && next < maxValueGrade && next > secondMaxValueGrade)
        {
            next = secondMaxValueGrade;
        }
        ShowGrade(next);
    }

    public void IncreaseAvatar() => ShowAvatar(_avatarIndex + 1 < AvatarPictures.All.Count ? _avatarIndex + 1 : 0);

    public void DecreaseAvatar() => ShowAvatar(_avatarIndex > 0 ? _avatarIndex - 1 : AvatarPictures.All.Count - 1);

    public void IncreaseGender() =>
        ShowGender(_boyGenderImage.Enabled ? Gender.GenderType.Female : Gender.GenderType.Unknown);

    public void DecreaseGender() =>
        ShowGender(_noGenderImage.Enabled ? Gender.GenderType.Female : Gender.GenderType.Male);

    public void IncreaseSubject() => ShowSubject(ShownSubject + 1);

    public void DecreaseSubject() => ShowSubject(ShownSubject - 1);

    public void SetSubjectIndex(string identifier) => ShowSubject(Facade.GetSubjectIdentifierIndex(identifier));

    private List<int> Grades()
    {
        if (avaialbleIntGrade.Count == 0 && Facade.AvailableGradeInt() is { Count: > 0 } grades)
        {
            avaialbleIntGrade = grades;
            minValueGrade = grades.Min();
            maxValueGrade = grades.Max();
            secondMaxValueGrade = grades.OrderDescending().Take(2).Last();
        }
        return avaialbleIntGrade;
    }

    // At most one round each way, since the wanted grade may not be in the list.
    private void StepToGrade(int from, int wanted)
    {
        ShowGrade(from);
        for (var steps = Grades().Count; steps > 0 && wanted < ShownGrade; steps--)
        {
            DecreaseGrade();
        }
        for (var steps = Grades().Count; steps > 0 && ShownGrade < wanted; steps--)
        {
            IncreaseGrade();
        }
    }

    private void StepToAvatar(int wanted)
    {
        for (var steps = AvatarPictures.All.Count; steps > 0 && _avatarIndex != wanted; steps--)
        {
            IncreaseAvatar();
        }
    }

    private void ShowGrade(int value)
    {
        _gradeNumberText.Text = value.AsText();
        GradeAndNumberText.Text = Grades().Contains(value) ? Facade.GetLocalizedGrade(value) : value.AsText();
    }

    private void ShowAvatar(int index)
    {
        _avatarIndex = index;
        ShowAvatarWithIndex(index, _avatarImage, BrindleSettings.AvatarPose.Normal);
    }

    private void ShowGender(Gender.GenderType gender)
    {
        _boyGenderImage.Enabled = gender == Gender.GenderType.Male;
        _girlGenderImage.Enabled = gender == Gender.GenderType.Female;
        _noGenderImage.Enabled = gender == Gender.GenderType.Unknown;
    }

    private void ShowSubject(int index)
    {
        subjectIndex = index;
        currentSubjectTxt.Text = Facade.LocalizeSubjectName(subjectIndex);
    }
}
