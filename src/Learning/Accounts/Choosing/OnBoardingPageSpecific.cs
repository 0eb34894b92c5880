/*
 * Handles one selectable item of the onboarding and the preferences behind it. On the first frame
 * CheckPlayerPrefs4 compares the item with the stored choices and ticks it on a match. The
 * GetActiveToggle methods go the other way, from the ticked toggle to the stored keys; interests
 * also pass through a collection in DynamicOnBoardingManager, because several can be chosen at
 * once. OnBoardingAvatarCreator spawns such items for the avatars and relies on Join and Tick
 * having run before the choice is stored.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Shell.BrindlePlayerPrefs;

namespace Marrowvale.Learning.Accounts;

/// <summary>One age, interest, subject, avatar or picture on a page. It stores its choice and ticks itself again later.</summary>
public sealed class OnBoardingPageSpecific : Component
{
    /// <summary>
    /// The constants' names are themselves the stored keys, so renaming one would leave values
    /// saved earlier unread.
    /// </summary>
    public const string GetStarted = nameof(GetStarted);
    public const string SelectedGrade = nameof(SelectedGrade);
    public const string SelectedInterest = nameof(SelectedInterest);
    public const string SelectedSubject = nameof(SelectedSubject);
    public const string SelectedSubjectId = nameof(SelectedSubjectId);
    public const string SelectedAvatar = nameof(SelectedAvatar);
    public const string SelectedGradeNum = nameof(SelectedGradeNum);
    public const string SelectedAge = nameof(SelectedAge);
    public const string PlayersEmail = nameof(PlayersEmail);

    public UiLabel Title = null!;
    public string subjectIdentifier = "";
    public int gradeIdentifier;
    public UiImage? img;
    public UiToggle? ToggleSceneobject;
    public UiToggleGroup? group;
    public int intGrade;

    /// <summary>The id of an interest.</summary>
    public int Id;
    public int SubjectId;
    public int objCount;
    public string ActiveToggleGrade = "";
    public string ActiveToggleSubject = "";
    public string ActiveToggleAvatar = "";
    public Node? interestBorder;
    public Node? subjectBorder;

    private bool IsTicked => ToggleSceneobject is { IsOn: true };

    /// <summary>
    /// Whole entries are compared after the split, so with "3, 12" the ids 3 and 12 match but 1
    /// does not. Without a stored interest or a living manager the answer is no.
    /// </summary>
    private bool WasAnInterest =>
        HasKey(SelectedInterest)
        && DynamicOnBoardingManager.Instance.OrNull() is { } manager
        && manager.PlayersPreviousInterest.Split(',', StringSplitOptions.TrimEntries).Contains(Id.AsText());

    public override void OnFirstFrame()
    {
        CheckPlayerPrefs4();
        // A subject id that reads as 0 is replaced by 1, so later readers find a non-zero id.
        if (GetIntPrefs(SelectedSubjectId) == 0)
        {
            SavePrefs(SelectedSubjectId, 1);
        }
    }

    public void GetActiveToggleGrade()
    {
        // The label comes from the group's chosen toggle, but the two numbers below come from this
        // item. They belong together only when the method runs on the chosen item.
        ActiveToggleGrade = TakeChosenLabel();
        SavePrefs(SelectedGrade, ActiveToggleGrade);
        SavePrefs(SelectedGradeNum, objCount);
        SavePrefs(BrindleConstants.SELECTEDGRADENO, intGrade);
    }

    public void GetActiveToggleIntrest()
    {
        // The collection is shared by the interest items, so each change rewrites the complete
        // selection, such as "3,12". Removing the last id stores an empty text.
        var ids = DynamicOnBoardingManager.Instance.interestIDS;
        if (IsTicked)
        {
            ids.Add(Id);
        }
        else
        {
            ids.Remove(Id);
        }
        SavePrefs(SelectedInterest, string.Join(',', ids.Select(id => id.AsText())));
    }

    public void GetActiveToggleSubject()
    {
        // An item that has just lost its tick must leave here, or it would overwrite the subject
        // that was ticked in its place.
        if (!IsTicked)
        {
            return;
        }
        group?.Enabled = true;
        ActiveToggleSubject = LabelOf(ToggleSceneobject);
        SavePrefs(SelectedSubject, ActiveToggleSubject);
        SavePrefs(SelectedSubjectId, SubjectId);
        SavePrefs(BrindleConstants.GENERIC_SUBJECT, subjectIdentifier);
    }

    public void GetActiveToggleAvatar()
    {
        ActiveToggleAvatar = TakeChosenLabel();
        SavePrefs(SelectedAvatar, ActiveToggleAvatar);
    }

    /// <summary>Ticks the item if any stored choice names it, whichever page it is on.</summary>
    public void CheckPlayerPrefs4()
    {
        if (
            IsStored(SelectedGrade, Title.Text)
            || WasAnInterest
            || IsStored(BrindleConstants.GENERIC_SUBJECT, subjectIdentifier)
            || IsStored(SelectedAvatar, Title.Text)
        )
        {
            Tick();
        }
    }

    public void OnInterestClick() => interestBorder?.SetActive(!interestBorder.IsActiveSelf);

    public void OnSubjectClick() => subjectBorder?.SetActive(!subjectBorder.IsActiveSelf);

    internal void Tick() => ToggleSceneobject?.IsOn = true;

    internal void Join(UiToggleGroup? others)
    {
        // The field is what TakeChosenLabel asks for the chosen toggle; the toggle's own Group is
        // what ties it to the others. Both have to name the same group.
        group = others;
        ToggleSceneobject?.Group = others;
    }

    /// <summary>
    /// A key that was never stored matches nothing, not even an empty identifier or title.
    /// </summary>
    private static bool IsStored(string key, string value) => HasKey(key) && GetStringPrefs(key) == value;

    private static string LabelOf(UiToggle? toggle) => toggle?.GetBelow<UiLabel>(includeInactive: true)?.Text ?? "";

    // A hidden group has no members, and then the item speaks for itself.
    private string TakeChosenLabel()
    {
        // The group's chosen toggle goes first, then the one on this node, then the one already
        // set. The result is kept, so IsTicked and Tick act on that toggle from then on.
        ToggleSceneobject = group?.Chosen ?? Get<UiToggle>() ?? ToggleSceneobject;
        return LabelOf(ToggleSceneobject);
    }
}

/// <summary>Fills its node with one choice for each avatar, and ticks the first.</summary>
public sealed class OnBoardingAvatarCreator : Component
{
    public Template PlayerAvatar = null!;
    public UiToggleGroup AvatarToggleGroup = null!;

    public override void OnFirstFrame() => CreateAvatar();

    public void CreateAvatar()
    {
        for (var index = 0; index < AvatarPictures.All.Count; index++)
        {
            var item = PlayerAvatar.Spawn(Node).Get<OnBoardingPageSpecific>()!;
            // CheckPlayerPrefs4 compares this title with the stored avatar, so the order of
            // AvatarPictures.All decides which picture a stored number means.
            item.Title.Text = index.AsText();
            item.Join(AvatarToggleGroup);
            ShowAvatarWithIndex(index, item.img!, BrindleSettings.AvatarPose.Normal);
            if (index == 0)
            {
                item.Tick();
                item.GetActiveToggleAvatar();
            }
        }
    }

    public void ShowAvatarWithIndex(int index, UiImage avatarImage, BrindleSettings.AvatarPose pose) =>
        AvatarPictures.Show(index, avatarImage);
}
